import { FieldBlock } from './FieldBlock'
import type { FormFieldProps } from './field'
import { type BoxProps, TextBox } from './TextBox'

type TextAreaProps = FormFieldProps<string> &
  Omit<BoxProps, 'keyboardType'> & {
    /** The maximum length, shown with a counter. */
    maxlength?: number
  }

export function TextArea({
  input,
  meta,
  label,
  required,
  labelConfig,
  style,
  ...props
}: TextAreaProps) {
  return (
    <FieldBlock {...{ meta, label, required, labelConfig, style }}>
      <TextBox
        accessibilityLabel={label}
        multiline
        returnKeyType="default"
        submitBehavior="newline"
        {...props}
        input={input}
        meta={meta}
        text={String(input.value ?? '')}
        onType={input.onChange}
      />
    </FieldBlock>
  )
}
