import type { PickerOption } from './field'

/** An empty text is no number: an unanswered question must not look like the answer 0. */
const toNumber = (value: unknown) =>
  typeof value === 'string' && !value.trim() ? Number.NaN : Number(value)

/** Servers write the same key now as a number, now as a text. */
export const isSameChoice = (value: unknown, other: unknown) =>
  value === other || (typeof value !== typeof other && toNumber(value) === toNumber(other))

export const findChoice = (options: readonly PickerOption[], value: unknown) =>
  options.find((option) => isSameChoice(option.value, value))

/** The options of a group together with the finer ones that stand under them. */
export const withFinerOnes = (options: readonly PickerOption[]) =>
  options.flatMap((option) => [option, ...(option.children ?? [])])

/** What a field says of its answer as long as the options, which name it, are on their way. */
export const unnamedChoice = (answer: unknown) => ([answer].flat().join('') ? '已选择' : undefined)

/** The chosen values of a field for several; whatever else it holds counts as no choice. */
export const listOf = (value: unknown): (string | number)[] => (Array.isArray(value) ? value : [])
