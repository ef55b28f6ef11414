import dayjs from 'dayjs'
import type { PickerOption } from '@/components/Form/field'
import { UP_TO_NOW } from './findMistakes'

const asOption = (text: string): PickerOption => ({ label: text, value: text })

const months = Array.from({ length: 12 }, (_, i) => asOption(String(i + 1).padStart(2, '0')))

/** The years, newest first, with their months. An end may also be "至今", for a job that goes on. */
export function getYearMonthOptions(
  lowestYear = 1988,
  kind: 'year' | 'start' | 'end' = 'start',
): PickerOption[] {
  const thisYear = dayjs().year()
  const years = Array.from({ length: thisYear - lowestYear + 1 }, (_, i) =>
    asOption(String(thisYear - i)),
  )
  if (kind === 'year') return years
  const withMonths = years.map((year) => ({ ...year, children: months }))
  return kind === 'end' ? [asOption(UP_TO_NOW), ...withMonths] : withMonths
}
