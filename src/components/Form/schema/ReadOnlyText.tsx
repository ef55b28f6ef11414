/*
 * Shows a label with a fixed value in a box, for answers that can't be edited and for short
 * notices.
 */
import { StyleSheet, Text, View } from 'react-native'
import { SafeHtml } from '../../SafeHtml'
import { theme } from '../../theme'
import { FieldBlock } from '../FieldBlock'
import type { FormFieldProps } from '../field'

/**
 * `text` accepts any value, so callers can pass an answer unconverted. Null and undefined give an
 * empty box, while 0 is shown as "0".
 */
type ReadOnlyTextProps = Pick<FormFieldProps, 'label' | 'style'> & {
  text: unknown
  /** Whether the text is HTML. */
  useEditor?: boolean
}

/**
 * HTML goes through `SafeHtml`, and anything else becomes selectable text in which tags would
 * appear literally.
 */
export const ReadOnlyText = ({ label, style, text, useEditor }: ReadOnlyTextProps) => (
  <FieldBlock label={label} style={style}>
    <View style={styles.box}>
      {useEditor ? (
        <SafeHtml html={String(text ?? '')} />
      ) : (
        <Text selectable style={styles.text}>
          {String(text ?? '')}
        </Text>
      )}
    </View>
  </FieldBlock>
)

const styles = StyleSheet.create({
  box: {
    minHeight: 44,
    justifyContent: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  text: { ...theme.text.large, color: theme.black },
})
