import { useState } from 'react'
import { findChoice } from './choices'
import type { PickerOption } from './field'
import { PickerField, type PickerFieldProps } from './PickerField'
import { OptionSheet } from './sheets/OptionSheet'

type SinglePickerProps = PickerFieldProps<PickerOption['value']> & {
  dict?: readonly PickerOption[]
  onChange?: (value: PickerOption['value'], option: PickerOption) => void
}

/** One choice out of a list, which a sheet shows whole. */
export function SinglePicker({ dict = [], onChange, ...props }: SinglePickerProps) {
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
        text={findChoice(dict, input.value)?.label}
        onOpen={() => setOpen(true)}
      />
      {isOpen && (
        <OptionSheet
          title={pickerTitle}
          list={dict}
          selectValue={input.value}
          onClose={() => setOpen(false)}
          onConfirm={choose}
        />
      )}
    </>
  )
}
