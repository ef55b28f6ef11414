/** The number at the start of a value's text, as in "12.5kg"; 0 where there is none. */
const leadingNumber = (value: unknown) => Number.parseFloat(String(value)) || 0

/** Chinese keyboards write "３６。５", too. */
const toHalfWidth = (text: string) => text.normalize('NFKC').replaceAll('。', '.')

/** Nothing but the digits of a phone number or a code. */
export const digitsOf = (text: string) => toHalfWidth(text).replace(/\D/g, '')

/** Leaves digits, one leading minus and the first point of what was typed. */
export function cleanNumericInput(text: string): string {
  const signed = toHalfWidth(text)
    .replace(/[^\d.-]/g, '')
    .replace(/(?!^)-/g, '')
  const [whole, ...decimals] = signed.split('.')
  return decimals.length ? `${whole}.${decimals.join('')}` : signed
}

/** Without the zeros that a number drops: "007.50" is "7.5". */
const withoutZeros = (numeral: string) =>
  numeral.replace(/^(-?)0+(?=\d)/, '$1').replace(/\.0+$|(\.\d*?)0+$/, '$1')

/**
 * A number for a complete numeral, the text itself while it is being typed, else nothing. What
 * JavaScript can't hold, such as an identity number, stays a text.
 */
export function inputNumberProcessor(value: unknown): number | string {
  const text = typeof value === 'string' ? value.trim() : ''
  if (!/^-?\d*\.?\d*$/.test(text)) return ''
  const isHeld = String(Number(text)) === withoutZeros(text)
  return isHeld && /^-?\d+(\.\d+)?$/.test(text) ? Number(text) : text
}

/** An amount with two decimals at most. */
export const formatMoney = (value: unknown) => String(Number(leadingNumber(value).toFixed(2)))

/** An amount as a receipt writes it: "15.50". A half cent counts as a whole one. */
export const asReceipt = (value: unknown) =>
  (Math.round(Number(`${leadingNumber(value)}e2`)) / 100).toFixed(2)

/** The sum of two amounts, without the noise of binary fractions. */
export function safeAdd(a: unknown, b: unknown): number {
  const amounts = [leadingNumber(a), leadingNumber(b)]
  const decimals = amounts.map((amount) => String(amount).split('.')[1]?.length ?? 0)
  const scale = 10 ** Math.max(...decimals)
  return amounts.reduce((sum, amount) => sum + Math.round(amount * scale), 0) / scale
}

/** Counts from ten thousand on in ten-thousands: 15678 is "1.5万". */
export function magnitude(count: number | string): number | string {
  const tenThousands = Number(count) / 10_000
  return tenThousands >= 1 ? `${String(tenThousands).replace(/(\.\d).*/, '$1')}万` : Number(count)
}
