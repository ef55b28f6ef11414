import { StyleSheet } from 'react-native'
import { BottomBar, type BottomBarProps } from './BottomBar'
import { Button } from './Button'

export type SubmitBarProps = BottomBarProps & {
  label: string
  submit?: () => void
  isBusy?: boolean
  isDisabled?: boolean
}

/** The bottom bar with the main button of a page. `children` are other buttons, shown before it. */
export const SubmitBar = ({
  label,
  submit,
  isBusy,
  isDisabled,
  children,
  ...bar
}: SubmitBarProps) => (
  <BottomBar {...bar}>
    {children}
    <Button
      type="primary"
      label={label}
      loading={isBusy}
      disabled={isBusy || isDisabled}
      style={styles.button}
      onPress={submit}
    />
  </BottomBar>
)

const styles = StyleSheet.create({ button: { flex: 1 } })
