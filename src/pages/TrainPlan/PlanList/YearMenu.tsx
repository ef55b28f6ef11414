/*
 * Shows the year whose plans are listed and opens a sheet to choose another. The parent owns the
 * year; just the open state is kept here.
 */
import dayjs from 'dayjs'
import { useState } from 'react'
import { OptionSheet } from '@/components/Form/sheets/OptionSheet'
import { yearsUntil } from '../planPeriods'
import { DropDownMenu } from './DropDownMenu'

type YearMenuProps = { year: string; onChange: (year: string) => void }

/**
 * The list of years is asked for up to 20 years ahead: in 2025, up to 2045.
 */
export function YearMenu({ year, onChange }: YearMenuProps) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <DropDownMenu label="年度" text={`${year}年度`} onPress={() => setOpen(true)} />
      {isOpen && (
        <OptionSheet
          title="请选择"
          list={yearsUntil(dayjs().year() + 20, '年度')}
          selectValue={year}
          onClose={() => setOpen(false)}
          onConfirm={({ value }) => {
            // The parent keeps the year as a string, whatever type the option has.
            onChange(String(value))
            setOpen(false)
          }}
        />
      )}
    </>
  )
}
