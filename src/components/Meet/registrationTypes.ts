import { ownStorage } from '@/api/ownStorage'
import type { TypeId } from '@/services/meet/registration'
import type { RegistrationType } from '@/services/meet/types'

/** A way of taking part, as she chooses it: "在校学生(300)". */
export const typeName = ({ registrationType, amount }: RegistrationType) =>
  amount === undefined ? registrationType : `${registrationType}(${amount})`

/**
 * As what she wants to register for a meeting, from the question on its page to its form. An address
 * would carry it to a colleague.
 */
export function chosenType(meetId: string) {
  const own = ownStorage()
  const name = `MEET_TYPE_${meetId}`
  return {
    /** Where the device can't say, the form asks her. */
    read: () => own.get<TypeId>(name).catch(() => undefined),
    keep: (type: TypeId) => own.save(name, type).catch(() => {}),
  }
}
