import type { FormApi } from 'final-form'
import { isUnanswered } from '@/api/failure'
import type { Answers } from '@/services/formRecord'
import { draftOf } from './changes'

export type Doubt<Values = Answers> = {
  /**
   * What an earlier attempt has sent, if it got no answer. A form that adds something looks first
   * whether it is there: `addOnce` does.
   */
  mayHaveArrived?: Partial<Values>
}

type Place = {
  read: () => Promise<Answers | undefined>
  keep: (answers?: Answers) => Promise<unknown>
}

/**
 * Where each form keeps what it has sent without an answer. With a draft it is the device, for what she
 * typed and the knowledge that it may have arrived must live equally long.
 */
export const unanswered = new WeakMap<object, Place>()

function placeOf(form: object): Place {
  let sent: Answers | undefined
  const inMemory = {
    read: async () => sent,
    async keep(answers?: Answers) {
      sent = answers
    },
  }
  const place = unanswered.get(form) ?? inMemory
  unanswered.set(form, place)
  return place
}

/** Sends a form, and knows until the platform has taken it that it may have arrived. */
export async function sendInDoubt<Values extends object>(
  form: FormApi<Values>,
  send: (doubt: Doubt<Values>) => unknown,
) {
  const earlier = await placeOf(form).read()
  // A reload may end the wait for the answer.
  await placeOf(form).keep(draftOf(form, form.getState()))
  try {
    await send({ mayHaveArrived: earlier as Partial<Values> | undefined })
  } catch (failure) {
    if (!isUnanswered(failure)) await placeOf(form).keep(earlier)
    throw failure
  }
  await placeOf(form).keep()
}
