import { ownStorage } from '@/api/ownStorage'
import type { TypeId } from '@/services/meet/registration'
import type { RegistrationType } from '@/services/meet/types'
import { forgetAnswer } from '../Form/drafts'

/** The name of the registration form's draft on the device. */
export const formDraft = (meetId: string) => `meet_${meetId}`

/** The form field for the registration type. An organiser's own fields have no names that begin with "@". */
export const TYPE_FIELD = '@registrationType'

/** Returns a text such as "在校学生(300)". */
export const typeName = ({ registrationType, amount }: RegistrationType) =>
  amount === undefined ? registrationType : `${registrationType}(${amount})`

/**
 * The registration type that the user has chosen on a meeting's page, for the form that opens next. The
 * device stores it, because a query parameter would also apply to colleagues who get the link.
 */
export function chosenType(meetId: string) {
  const storage = ownStorage()
  const name = `MEET_TYPE_${meetId}`
  return {
    /** Undefined if the user still has to choose a type in the form. */
    read: () => storage.get<TypeId>(name).catch(() => undefined),
    async keep(type: TypeId) {
      await storage.save(name, type).catch(() => {})
      // The draft of the form may hold a type that the user has chosen earlier.
      await forgetAnswer(formDraft(meetId), TYPE_FIELD)
    },
  }
}
