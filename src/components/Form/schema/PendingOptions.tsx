/*
 * Fills the place of a question until its options are there. It is a plain notice while they load,
 * and becomes a button for trying again once loading has failed.
 */
import { StyleSheet, Text } from 'react-native'
import { useVanishingButton } from '../../strayTap'
import { Touch } from '../../Touch'
import { theme } from '../../theme'
import { FieldBlock } from '../FieldBlock'
import type { FormFieldProps } from '../field'
import type { useOptions } from './useOptions'

type PendingOptionsProps = Pick<FormFieldProps, 'input' | 'meta' | 'label' | 'required'> &
  Pick<ReturnType<typeof useOptions>, 'hasFailed' | 'load'>

/** Shown in place of a question whose options are loading or have failed to load. */
export function PendingOptions({ input: _, hasFailed, load, ...props }: PendingOptionsProps) {
  // The button exists only after a failure and goes away when loading starts again or succeeds.
  useVanishingButton(hasFailed)
  return (
    <FieldBlock {...props}>
      <Touch disabled={!hasFailed} style={styles.box} onPress={() => void load().catch(() => {})}>
        <Text style={styles.text}>{hasFailed ? '选项加载失败，点击重试' : '选项加载中...'}</Text>
      </Touch>
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  box: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  text: { ...theme.text.normal, color: theme.slate },
})
