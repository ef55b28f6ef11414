/*
 * A text field for answers, of one line or tall. It keeps no text itself: each change goes out
 * through onType, and the caller must pass the new text back as value for it to stay.
 */
import { StyleSheet, TextInput } from 'react-native'
import { theme } from '@/components/theme'

type AnswerBoxProps = {
  /** For a screen reader. */
  label: string
  value: string
  disabled?: boolean
  onType: (text: string) => void
  isTall?: boolean
}

export const AnswerBox = ({ label, value, disabled, onType, isTall }: AnswerBoxProps) => (
  <TextInput
    aria-label={label}
    value={value}
    onChangeText={onType}
    readOnly={disabled}
    multiline={isTall}
    numberOfLines={isTall ? 8 : undefined}
    returnKeyType="done"
    placeholder={disabled ? '未填写' : '请输入答案...'}
    placeholderTextColor={theme.hint}
    style={[styles.box, isTall && styles.tall]}
  />
)

/**
 * Eight lines of 24 make 192, close to the tall minimum of 200.
 */
const styles = StyleSheet.create({
  box: {
    ...theme.input,
    minHeight: 44,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: theme.fieldBorder,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  tall: { minHeight: 200, lineHeight: 24, textAlignVertical: 'top' },
})
