/** The number at the start of a value's text, as in "12.5kg"; 0 where there is none. */
const leadingNumber = (value: unknown) => Number.parseFloat(String(value)) || 0

/** Chinese keyboards may write "３６。５" for "36.5". */
const toHalfWidth = (text: string) => text.normalize('NFKC').replaceAll('。', '.')

export const digitsOf = (text: string) => toHalfWidth(text).replace(/\D/g, '')

/** Removes everything but the digits, a leading minus and the first decimal point. */
export function cleanNumericInput(text: string): string {
  const signed = toHalfWidth(text)
    .replace(/[^\d.-]/g, '')
    .replace(/(?!^)-/g, '')
  const [whole, ...decimals] = signed.split('.')
  return decimals.length ? `${whole}.${decimals.join('')}` : signed
}

/** Removes the zeros that don't change the value: "007.50" becomes "7.5". */
const withoutZeros = (numeral: string) =>
  numeral.replace(/^(-?)0+(?=\d)/, '$1').replace(/\.0+$|(\.\d*?)0+$/, '$1')

/**
 * Turns what the user has typed into a number. An unfinished number such as "12." stays a text, and so
 * does one with more digits than JavaScript can hold, such as an identity number. Anything else becomes
 * an empty text.
 */
export function inputNumberProcessor(value: unknown): number | string {
  const text = typeof value === 'string' ? value.trim() : ''
  if (!/^-?\d*\.?\d*$/.test(text)) return ''
  const isExact = String(Number(text)) === withoutZeros(text)
  return isExact && /^-?\d+(\.\d+)?$/.test(text) ? Number(text) : text
}

/** Writes an amount with two decimals at most. */
export const formatMoney = (value: unknown) => String(Number(leadingNumber(value).toFixed(2)))

/** Writes an amount with exactly two decimals: "15.50". Half a cent is rounded up. */
export const toTwoDecimals = (value: unknown) =>
  // 1.005 * 100 is 100.49999999999999, but the text "1.005e2" is read as exactly 100.5.
  (Math.round(Number(`${leadingNumber(value)}e2`)) / 100).toFixed(2)

/** Adds two amounts without rounding errors: 0.1 and 0.2 are 0.3. */
export function safeAdd(a: unknown, b: unknown): number {
  const amounts = [leadingNumber(a), leadingNumber(b)]
  const decimals = amounts.map((amount) => String(amount).split('.')[1]?.length ?? 0)
  const scale = 10 ** Math.max(...decimals)
  return amounts.reduce((sum, amount) => sum + Math.round(amount * scale), 0) / scale
}

/** Shortens counts from 10,000 on: 15678 becomes "1.5万". */
export function magnitude(count: number | string): number | string {
  const tenThousands = Number(count) / 10_000
  return tenThousands >= 1 ? `${String(tenThousands).replace(/(\.\d).*/, '$1')}万` : Number(count)
}
