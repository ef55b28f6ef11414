import type { PickerOption } from './field'

/** An empty text doesn't count as 0: an unanswered question must not match the answer 0. */
const toNumber = (value: unknown) =>
  typeof value === 'string' && !value.trim() ? Number.NaN : Number(value)

/** The server sends the same value sometimes as a number and sometimes as a text. */
export const isSameChoice = (value: unknown, other: unknown) =>
  value === other || (typeof value !== typeof other && toNumber(value) === toNumber(other))

export const findChoice = (options: readonly PickerOption[], value: unknown) =>
  options.find((option) => isSameChoice(option.value, value))

export const withSubOptions = (options: readonly PickerOption[]) =>
  options.flatMap((option) => [option, ...(option.children ?? [])])

/** Shown for an answer as long as the options, which contain its label, are missing. */
export const unnamedChoice = (answer: unknown) =>
  [answer].flat().join('') ? '已选择（名称加载中）' : undefined

/** The values of a field with several choices. Anything but a list counts as no choice. */
export const listOf = (value: unknown): (string | number)[] => (Array.isArray(value) ? value : [])
