import { Storage } from '@/platform/storage'
import { inTurns } from '@/utils/inTurns'
import { session } from './session'

export type OwnOptions = {
  /** It outlives a sign-out, and is found again when the same nurse comes back. */
  isLasting?: boolean
}

const crypt = { crypt: true }
const startOf = (userId: string, { isLasting }: OwnOptions = {}) =>
  `${isLasting ? 'LASTING' : 'OWN'}_${encodeURIComponent(userId)}/`

/** The last word typed is the one that stays, and after a sign-out nothing is written any more. */
const inTurn = inTurns()

/**
 * What the device keeps, encrypted, for the nurse who is signed in: drafts, answers, records still to
 * be sent. Nobody else finds it, and signing out empties it.
 *
 *     const own = ownStorage()
 *     await own.save('EXAM_12', answers)
 *     const answers = await own.get<Answers>('EXAM_12')
 *
 * It stays hers: held by something that ends after she has left, it finds nothing and keeps nothing.
 * Without a login it serves the visitor, and what she began goes with her when she signs in. What is
 * lasting stays behind: on a shared device the next visitor is the same one.
 */
export function ownStorage(options?: OwnOptions) {
  const { person } = session
  const { userId } = person
  const whileHere = <Result>(task: (start: string) => Promise<Result>) =>
    inTurn(async () =>
      session.person === person
        ? task(startOf(options?.isLasting ? userId : person.userId, options))
        : undefined,
    )

  return {
    get: <Value>(name: string) => whileHere((start) => Storage.get<Value>(start + name, crypt)),
    save: (name: string, value: unknown) =>
      whileHere((start) => Storage.save(start + name, value, crypt)),
    delete: (name: string) => whileHere((start) => Storage.delete(start + name, crypt)),
    /** The names of all entries that begin so. */
    async names(beginning = ''): Promise<string[]> {
      const names = await whileHere(async (start) =>
        (await Storage.keys(start + beginning, crypt)).map((key) => key.slice(start.length)),
      )
      return names ?? []
    },
  }
}

/** The visitor turns out to be this nurse: what she began before she signed in goes with her. */
export const takeAlong = (userId: string) =>
  inTurn(async () => {
    const start = startOf('')
    async function move(key: string) {
      const text = await Storage.getText(key, crypt)
      // On a device that is full it makes room for itself.
      await Storage.delete(key, crypt)
      await Storage.save(startOf(userId) + key.slice(start.length), text, crypt)
    }
    const keys = userId ? await Storage.keys(start, crypt) : []
    // What can't be kept is no reason to refuse a sign-in.
    for (const key of keys) await move(key).catch(() => Storage.delete(key, crypt))
    session.person.userId = userId
  })

export const emptyOwnStorage = (userId: string) =>
  inTurn(() => Storage.deleteAll(startOf(userId), crypt))
