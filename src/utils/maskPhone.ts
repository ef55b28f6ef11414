/** Tells her which number it is, and an onlooker not. */
export const maskPhone = (phone = '') =>
  phone.slice(0, 3) + '*'.repeat(phone.slice(3, 7).length) + phone.slice(7)
