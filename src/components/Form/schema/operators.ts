import dayjs, { type ManipulateType } from 'dayjs'

type Operator = [level: number, apply: (left: unknown, right: unknown) => unknown]

const arithmetic =
  (calculate: (left: number, right: number) => number) => (left: unknown, right: unknown) =>
    calculate(Number(left), Number(right))

/** Two texts are compared letter by letter, so dates can be, too. */
const comparison =
  (compare: (left: number, right: number) => boolean) => (left: unknown, right: unknown) =>
    compare(left as number, right as number)

/** The number 1 and the text "1" are the same answer. */
// biome-ignore lint/suspicious/noDoubleEquals: organisers count on it
const isSame = (left: unknown, right: unknown) => left == right

/** What is not answered yet adds nothing. Records and lists are no numbers. */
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

/** The same text for values that differ only in the order of their parts. */
function inOrder(value: unknown): string {
  if (typeof value !== 'object' || value === null) return JSON.stringify(value ?? null)
  const parts = Array.isArray(value)
    ? value.map(inOrder)
    : Object.entries(value).map(([key, part]) => `${JSON.stringify(key)}:${inOrder(part)}`)
  return `${Array.isArray(value)}(${parts.sort()})`
}

/**
 * What stands between two values in an expression; a higher level binds tighter. "&&" and "||" have
 * the level 10, too.
 */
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
  '=~': [10, (left, right) => inOrder(left) === inOrder(right)],
  contains: [10, contains],
  '+': [10, add],
}

const UNIT = /^([yMwdhms]|ms|(year|month|week|day|hour|minute|second|millisecond)s?)$/
const QUARTER = /^(Q|quarters?)$/

/** The time now, or at `base`, moved by an offset such as "-1 day". */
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
