import { Chips } from './Chips'
import { listOf } from './choices'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps, PickerOption } from './field'

type Value = PickerOption['value']

type TagSelectProps = FormFieldProps<Value[]> & {
  options?: readonly PickerOption[]
  readOnly?: boolean
  onChange?: (values: Value[], change: { value: Value; selected: boolean }) => void
}

/** This option can't be chosen together with others. */
const ALL = '全部'

/** Several choices, with the options as chips. */
export function TagSelect({ input, options = [], readOnly, onChange, ...props }: TagSelectProps) {
  const values = listOf(input.value)

  function toggle({ value }: PickerOption) {
    const selected = !values.includes(value)
    const others = values.filter((other) => other !== value)
    const kept = value === ALL ? [] : others.filter((other) => other !== ALL)
    const next = selected ? [...kept, value] : others
    onChange?.(next, { value, selected })
    input.onChange(next)
  }

  return (
    <FieldBlock {...props}>
      <Chips
        role="checkbox"
        options={options}
        isChosen={({ value }) => values.includes(value)}
        disabled={readOnly}
        onPress={toggle}
      />
    </FieldBlock>
  )
}
