import dayjs, { type ManipulateType } from 'dayjs'

type Operator = [level: number, apply: (left: unknown, right: unknown) => unknown]

const arithmetic =
  (calculate: (left: number, right: number) => number) => (left: unknown, right: unknown) =>
    calculate(Number(left), Number(right))

/** The values may also be texts. JavaScript compares these letter by letter, which works for dates, too. */
const comparison =
  (compare: (left: number, right: number) => boolean) => (left: unknown, right: unknown) =>
    compare(left as number, right as number)

// biome-ignore lint/suspicious/noDoubleEquals: the number 1 and the text "1" are the same answer
const isSame = (left: unknown, right: unknown) => left == right

/** A missing answer counts as 0. Objects and lists aren't numbers, so `add` joins them as texts. */
const toAddend = (value: unknown = '') =>
  typeof value === 'object' && value !== null ? Number.NaN : Number(value)

function add(left: unknown = '', right: unknown = '') {
  const sum = toAddend(left) + toAddend(right)
  return Number.isNaN(sum) ? `${left}${right}` : sum
}

function contains(whole: unknown, part: unknown) {
  if (typeof whole === 'string') return typeof part === 'string' && whole.includes(part)
  if (!Array.isArray(whole)) return false
  return Array.isArray(part) ? part.every((one) => whole.includes(one)) : whole.includes(part)
}

/** Returns the same text for two values that differ only in the order of their parts. */
function sortedText(value: unknown): string {
  if (typeof value !== 'object' || value === null) return JSON.stringify(value ?? null)
  const parts = Array.isArray(value)
    ? value.map(sortedText)
    : Object.entries(value).map(([key, part]) => `${JSON.stringify(key)}:${sortedText(part)}`)
  return `${Array.isArray(value)}(${parts.sort()})`
}

/** An operator with a higher level binds tighter. "&&" and "||", which Jexl defines, have the level 10. */
export const operators: Record<string, Operator> = {
  '^': [50, arithmetic((left, right) => left ** right)],
  '*': [40, arithmetic((left, right) => left * right)],
  '/': [40, arithmetic((left, right) => left / right)],
  '//': [40, arithmetic((left, right) => Math.floor(left / right))],
  '%': [40, arithmetic((left, right) => left % right)],
  '-': [30, arithmetic((left, right) => left - right)],
  '==': [20, isSame],
  '!=': [20, (left, right) => !isSame(left, right)],
  '>': [20, comparison((left, right) => left > right)],
  '>=': [20, comparison((left, right) => left >= right)],
  '<': [20, comparison((left, right) => left < right)],
  '<=': [20, comparison((left, right) => left <= right)],
  in: [20, (part, whole) => contains(whole, typeof whole === 'string' ? String(part) : part)],
  '=~': [10, (left, right) => sortedText(left) === sortedText(right)],
  contains: [10, contains],
  '+': [10, add],
}

const UNIT = /^([yMwdhms]|ms|(year|month|week|day|hour|minute|second|millisecond)s?)$/
const QUARTER = /^(Q|quarters?)$/

/** Returns the current time or `base`, moved by an offset such as "-1 day". */
export function now(format: unknown, base: unknown, offset: unknown): string {
  const time = dayjs((base || undefined) as string | undefined)
  if (!time.isValid()) throw new Error(`无效日期: ${base}`)

  const [count = '', unit = ''] = String(offset ?? '').split(' ')
  const steps = Number.parseInt(count, 10) || 0
  const moved = QUARTER.test(unit)
    ? time.add(steps * 3, 'month')
    : time.add(UNIT.test(unit) ? steps : 0, unit as ManipulateType)
  return moved.format(String(format || 'YYYY/MM/DD HH:mm:ss').replaceAll('yyyy', 'YYYY'))
}
