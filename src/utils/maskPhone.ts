/** Hides the middle of a phone number: "138****8000". */
export function maskPhone(phone: string | number = '') {
  const digits = String(phone)
  return digits.slice(0, 3) + '*'.repeat(digits.slice(3, 7).length) + digits.slice(7)
}
