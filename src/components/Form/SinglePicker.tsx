import { useState } from 'react'
import { findChoice, unnamedChoice } from './choices'
import type { PickerOption } from './field'
import { PickerField, type PickerFieldProps } from './PickerField'
import { OptionSheet } from './sheets/OptionSheet'

type SinglePickerProps = PickerFieldProps<PickerOption['value']> & {
  /** Undefined while the options are loading. */
  dict?: readonly PickerOption[]
  onChange?: (value: PickerOption['value'], option: PickerOption) => void
}

/** One choice out of a list that opens in a sheet. */
export function SinglePicker({ dict, onChange, ...props }: SinglePickerProps) {
  const [isOpen, setOpen] = useState(false)
  const { input, pickerTitle = '请选择' } = props

  function choose(option: PickerOption) {
    input.onChange(option.value)
    onChange?.(option.value, option)
    setOpen(false)
  }

  return (
    <>
      <PickerField
        {...props}
        text={dict ? findChoice(dict, input.value)?.label : unnamedChoice(input.value)}
        onOpen={() => setOpen(true)}
      />
      {isOpen && (
        <OptionSheet
          title={pickerTitle}
          list={dict ?? []}
          selectValue={input.value}
          onClose={() => setOpen(false)}
          onConfirm={choose}
        />
      )}
    </>
  )
}
