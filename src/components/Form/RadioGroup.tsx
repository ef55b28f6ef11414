import { Radio } from './CheckBox'
import { isSameChoice } from './choices'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps, PickerOption } from './field'
import { type GroupProps, OptionGroup } from './OptionGroup'

type Value = PickerOption['value']

type RadioGroupProps = FormFieldProps<Value> & GroupProps & { onChange?: (value: Value) => void }

/** One choice, with all options visible on the page. */
export function RadioGroup({
  input,
  meta,
  label,
  required,
  labelConfig,
  placeholder: _,
  style,
  onChange,
  ...props
}: RadioGroupProps) {
  function choose({ value }: PickerOption) {
    onChange?.(value)
    input.onChange(value)
  }

  return (
    <FieldBlock {...{ meta, label, required, labelConfig, style }}>
      <OptionGroup
        {...props}
        component={Radio}
        isChosen={({ value }) => isSameChoice(value, input.value)}
        onChoose={choose}
      />
    </FieldBlock>
  )
}
