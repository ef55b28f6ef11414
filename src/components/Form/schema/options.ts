import type { FormItem, OptionSource } from '@/services/formRecord'
import type { PickerOption } from '../field'
import { optionTables } from '../optionTables'

export type Options = readonly PickerOption[]

const CHOICES = ['radio', 'checkbox', 'action-sheet', 'picker', 'cascader']

const sourceOf = ({ action }: FormItem) => (typeof action === 'object' ? action?.url : action)

/** The item asks for a province, a city and a district. */
export const asksForDivision = (item: FormItem) => sourceOf(item) === 'LOCAL_ADDRESS'

const isRecord = (row: unknown): row is PickerOption => typeof row === 'object' && row !== null

/** The options that the app knows or the form brings along. The rest lies on the server. */
export function optionsAtHand(item: FormItem): Options | undefined {
  const own = Array.isArray(item.options) ? item.options.filter(isRecord) : []
  return optionTables[sourceOf(item) ?? ''] ?? (own.length ? own : undefined)
}

/** A choice for which nobody has set up any options cannot be made. */
export const canAnswer = (item: FormItem) =>
  !CHOICES.includes(item.type) ||
  asksForDivision(item) ||
  !!optionsAtHand(item) ||
  (typeof item.action === 'object' && !!item.action?.url)

/** Makes options of the server's rows; all their other fields stay. */
export function toOptions(rows: unknown, { label, value = '' }: OptionSource): Options {
  const records = Array.isArray(rows) ? rows.filter(isRecord) : []
  return label
    ? records.map((row: object) => {
        const fields = row as Record<string, string>
        return { ...fields, label: fields[label] ?? '', value: fields[value] ?? '' }
      })
    : records
}
