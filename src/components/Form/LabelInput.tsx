import { FieldBlock } from './FieldBlock'
import type { FormFieldProps } from './field'
import { type BoxProps, TextBox } from './TextBox'

type LabelInputProps = FormFieldProps<string | number> &
  BoxProps & {
    /** The maximum length, shown with a counter. */
    maxlength?: number
    tip?: string
  }

/** Like `Input`, but stores the text exactly as it is typed, and can show a `tip` below it. */
export function LabelInput({ label, required, tip, style, ...props }: LabelInputProps) {
  const { input, meta } = props
  return (
    <FieldBlock {...{ meta, label, required, tip, style }} markAfter>
      <TextBox
        accessibilityLabel={label}
        {...props}
        text={String(input.value ?? '')}
        onType={input.onChange}
      />
    </FieldBlock>
  )
}
