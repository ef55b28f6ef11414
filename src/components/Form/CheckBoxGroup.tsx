import { CheckBox } from './CheckBox'
import { listOf } from './choices'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps, PickerOption } from './field'
import { type GroupProps, OptionGroup } from './OptionGroup'

type CheckBoxGroupProps = FormFieldProps<PickerOption['value'][]> & GroupProps

/** Several choices, kept in the order in which they were ticked. */
export function CheckBoxGroup({
  input,
  meta,
  label,
  required,
  labelConfig,
  style,
  ...props
}: CheckBoxGroupProps) {
  const values = listOf(input.value)

  function toggle({ value }: PickerOption, { children = [], ...parent }: PickerOption) {
    // At most one is ticked out of an option and its sub-options.
    const family = [parent, ...children].map((option) => option.value)
    const others = values.filter((other) => !family.includes(other))
    input.onChange(values.includes(value) ? others : [...others, value])
  }

  return (
    <FieldBlock {...{ meta, label, required, labelConfig, style }}>
      <OptionGroup
        {...props}
        component={CheckBox}
        isChosen={({ value }) => values.includes(value)}
        onChoose={toggle}
      />
    </FieldBlock>
  )
}
