/*
 * Shows the chosen bank as a picker row and mounts the search sheet only while it is open, so the
 * search text is empty again each time the user opens it.
 */
import { useState } from 'react'
import type { FormFieldProps } from '@/components/Form/field'
import { PickerField } from '@/components/Form/PickerField'
import { BankSheet } from './BankSheet'
import type { Bank } from './bankList'

export function BankField(props: FormFieldProps<Bank>) {
  const { value, onChange } = props.input
  const [isOpen, setOpen] = useState(false)

  function choose(bank: Bank) {
    onChange(bank)
    setOpen(false)
  }
  return (
    <>
      <PickerField {...props} text={value ? value.label : ''} onOpen={() => setOpen(true)} />
      {isOpen && <BankSheet onClose={() => setOpen(false)} onChoose={choose} />}
    </>
  )
}
