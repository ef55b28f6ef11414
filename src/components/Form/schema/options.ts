import type { FormItem, OptionSource } from '@/services/formRecord'
import type { PickerOption } from '../field'
import { optionTables } from '../optionTables'

export type Options = readonly PickerOption[]

const CHOICES = ['radio', 'checkbox', 'action-sheet', 'picker', 'cascader']

const sourceOf = ({ action }: FormItem) => (typeof action === 'object' ? action?.url : action)

/** Whether the item asks for a province, a city and a district. */
export const asksForDivision = (item: FormItem) => sourceOf(item) === 'LOCAL_ADDRESS'

const isRecord = (row: unknown): row is PickerOption => typeof row === 'object' && row !== null

/** The options that the app or the form itself contains. Others have to be loaded from the server. */
export function localOptions(item: FormItem): Options | undefined {
  const itemOptions = Array.isArray(item.options) ? item.options.filter(isRecord) : []
  return optionTables[sourceOf(item) ?? ''] ?? (itemOptions.length ? itemOptions : undefined)
}

/** A question with options can't be answered if the form defines no options for it. */
export const canAnswer = (item: FormItem) =>
  !CHOICES.includes(item.type) ||
  asksForDivision(item) ||
  !!localOptions(item) ||
  (typeof item.action === 'object' && !!item.action?.url)

/** Turns rows from the server into options, which also keep all other fields of the row. */
export function toOptions(rows: unknown, { label, value = '' }: OptionSource): Options {
  const records = Array.isArray(rows) ? rows.filter(isRecord) : []
  return label
    ? records.map((row: object) => {
        const fields = row as Record<string, string>
        return { ...fields, label: fields[label] ?? '', value: fields[value] ?? '' }
      })
    : records
}
