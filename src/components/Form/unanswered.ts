import type { FormApi } from 'final-form'
import { isUnanswered } from '@/api/failure'
import type { Answers } from '@/services/formRecord'
import { draftOf } from './changes'

export type EarlierAttempt<Values = Answers> = {
  /**
   * What an earlier attempt has sent without getting a response. The server may have stored it, so a form
   * that adds a record checks that first, with `addOnce`.
   */
  mayHaveArrived?: Partial<Values>
}

type Store = {
  read: () => Promise<Answers | undefined>
  keep: (answers?: Answers) => Promise<unknown>
}

/**
 * Where each form keeps the answers that it has sent without getting a response. A form with a draft keeps
 * them on the device: when the draft is sent again after a reload, the earlier attempt must still be known.
 */
export const unansweredStores = new WeakMap<object, Store>()

function storeOf(form: object): Store {
  let sent: Answers | undefined
  const inMemory = {
    read: async () => sent,
    async keep(answers?: Answers) {
      sent = answers
    },
  }
  const store = unansweredStores.get(form) ?? inMemory
  unansweredStores.set(form, store)
  return store
}

export async function earlierAttemptOf<Values extends object>(
  form: FormApi<Values>,
): Promise<EarlierAttempt<Values>> {
  const sent = await storeOf(form).read()
  return { mayHaveArrived: sent as Partial<Values> | undefined }
}

/** Passes on to `send` what an earlier attempt has sent without getting a response. */
export async function sendWithEarlierAttempt<Values extends object>(
  form: FormApi<Values>,
  send: (earlierAttempt: EarlierAttempt<Values>) => unknown,
) {
  const earlier = await earlierAttemptOf(form)
  // Kept before the response arrives: the user may reload the page while she waits for it.
  await storeOf(form).keep(draftOf(form, form.getState()))
  try {
    await send(earlier)
  } catch (failure) {
    // The server has refused this attempt. It may still have stored the earlier one.
    if (!isUnanswered(failure)) await storeOf(form).keep(earlier.mayHaveArrived)
    throw failure
  }
  await storeOf(form).keep()
}
