import { StyleSheet } from 'react-native'
import { BottomBar, type BottomBarProps } from './BottomBar'
import { Button } from './Button'

export type SubmitBarProps = BottomBarProps & {
  label: string
  submit?: () => void
  isBusy?: boolean
  /** There is nothing to send, or nowhere to send it. */
  isDisabled?: boolean
}

/** The foot of a form or another page: its main button, behind what else there is to do. */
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
