import { useState } from 'react'
import { isSameChoice, listOf, unnamedChoice } from './choices'
import type { PickerOption } from './field'
import { PickerField, type PickerFieldProps } from './PickerField'
import { type Limits, MultipleSheet } from './sheets/MultipleSheet'

type Value = PickerOption['value']

type MultiplePickerProps = PickerFieldProps<Value[]> &
  Limits & {
    /** Undefined while the options are loading. */
    dict?: readonly PickerOption[]
    onChange?: (values: Value[], options: PickerOption[]) => void
  }

/** Several choices in the order in which the user made them. With `sortable`, she can change the order. */
export function MultiplePicker({
  dict,
  multipleMax,
  multipleMini,
  sortable,
  onChange,
  ...props
}: MultiplePickerProps) {
  const [isOpen, setOpen] = useState(false)
  const { input, pickerTitle = '请选择' } = props

  const optionsOf = (values: Value[]) =>
    values.flatMap((value) => dict?.findLast((option) => isSameChoice(option.value, value)) ?? [])
  const chosen = optionsOf(listOf(input.value))

  function confirm(values: Value[]) {
    input.onChange(values)
    onChange?.(values, optionsOf(values))
    setOpen(false)
  }

  return (
    <>
      <PickerField
        {...props}
        text={
          dict ? chosen.flatMap(({ label }) => label || []).join('、') : unnamedChoice(input.value)
        }
        onOpen={() => setOpen(true)}
      />
      {isOpen && (
        <MultipleSheet
          title={pickerTitle}
          list={dict ?? []}
          selectValue={chosen.map(({ value }) => value)}
          {...{ multipleMax, multipleMini, sortable }}
          onClose={() => setOpen(false)}
          onConfirm={confirm}
        />
      )}
    </>
  )
}
