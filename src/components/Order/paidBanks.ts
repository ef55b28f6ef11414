import { ownStorage } from '@/api/ownStorage'

const nameOf = (id: string) => `PAID_BANK_${id}`

/** No payment takes longer to arrive. */
const HOUR = 3600_000

/**
 * Remembers that she has paid for a question bank: until the payment arrives, the platform says that
 * the bank isn't hers, and she would pay again. A browser has loaded the app anew since.
 */
export const notePaidBank = (id: string) =>
  ownStorage()
    .save(nameOf(id), Date.now())
    .catch(() => {})

export async function hasJustPaid(id: string) {
  const time = await ownStorage()
    .get<number>(nameOf(id))
    .catch(() => undefined)
  return !!time && Date.now() - time < HOUR
}
