import type { StyleProp, ViewStyle } from 'react-native'
import { Chips } from './Chips'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps, PickerOption } from './field'

type Value = PickerOption['value']

type RadioTagsProps = FormFieldProps<Value> & {
  options?: readonly PickerOption[]
  optionStyle?: StyleProp<ViewStyle>
  onChange?: (value: Value) => void
}

/** One choice, with the options as chips. */
export function RadioTags({
  input,
  options = [],
  optionStyle,
  onChange,
  ...props
}: RadioTagsProps) {
  function choose({ value }: PickerOption) {
    input.onChange(value)
    onChange?.(value)
  }

  return (
    <FieldBlock {...props}>
      <Chips
        role="radio"
        options={options}
        isChosen={({ value }) => value === input.value}
        optionStyle={optionStyle}
        onPress={choose}
      />
    </FieldBlock>
  )
}
