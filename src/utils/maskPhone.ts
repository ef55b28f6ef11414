/** Tells her which number it is, and an onlooker not. The server may write it as a number. */
export function maskPhone(phone: string | number = '') {
  const digits = String(phone)
  return digits.slice(0, 3) + '*'.repeat(digits.slice(3, 7).length) + digits.slice(7)
}
