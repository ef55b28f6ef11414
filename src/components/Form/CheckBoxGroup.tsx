import { CheckBox } from './CheckBox'
import { findChoice, isSameChoice, listOf } from './choices'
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
  const isChosen = ({ value }: PickerOption) => values.some((one) => isSameChoice(one, value))

  function toggle(option: PickerOption, { children = [], ...parent }: PickerOption) {
    // At most one is ticked out of an option and its sub-options.
    const others = values.filter((value) => !findChoice([parent, ...children], value))
    input.onChange(isChosen(option) ? others : [...others, option.value])
  }

  return (
    <FieldBlock {...{ meta, label, required, labelConfig, style }}>
      <OptionGroup {...props} component={CheckBox} isChosen={isChosen} onChoose={toggle} />
    </FieldBlock>
  )
}
