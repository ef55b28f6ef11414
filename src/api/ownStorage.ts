import { nextFrame } from '@/platform/nextFrame'
import { Storage } from '@/platform/storage'
import { createQueue } from '@/utils/createQueue'
import { session } from './session'

export type OwnOptions = {
  /** It outlives a sign-out, and is found again when the same nurse comes back. */
  isLasting?: boolean
  /** She types it and has not sent it yet: a visitor who signs in goes on with it. */
  isTyped?: boolean
}

const crypt = { crypt: true }
const startOf = (userId: string, { isLasting }: OwnOptions = {}) =>
  `${isLasting ? 'LASTING' : 'OWN'}_${encodeURIComponent(userId)}/`

/** The names of what the visitor has typed since she opened the app, or this tab of a browser. */
const TYPED = 'TYPED_HERE'

const typedHere = async () => (await Storage.get<string[]>(TYPED)) ?? []

async function noteTyped(name: string) {
  const names = await typedHere()
  if (!names.includes(name)) await Storage.save(TYPED, [...names, name])
}

/** The last word typed is the one that stays, and after a sign-out nothing is written any more. */
const inTurn = createQueue()

/**
 * What the device keeps, encrypted, for the nurse who is signed in: drafts, answers, records still to
 * be sent. Nobody else finds it, and only her own sign-out empties it.
 *
 *     const own = ownStorage()
 *     await own.save('EXAM_12', answers)
 *     const answers = await own.get<Answers>('EXAM_12')
 *
 * It stays hers: held by something that ends after she has left, it finds nothing and keeps nothing.
 * Without a login it serves the visitor. What she has typed since she came goes with her when she signs
 * in; whatever else visitors have left ends there, for it may be somebody else's. What is lasting stays
 * behind: on a shared device the next visitor is the same one.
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
      whileHere(async (start) => {
        // Each letter of a form leads here, and is to show before it is stored.
        if (options?.isTyped) await nextFrame()
        await Storage.save(start + name, value, crypt)
        if (options?.isTyped && !person.userId) await noteTyped(name)
      }),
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

/** The visitor turns out to be this nurse: what she has typed before she signed in goes with her. */
export const takeAlong = (userId: string) =>
  inTurn(async () => {
    const start = startOf('')
    async function move(name: string) {
      const text = await Storage.getText(start + name, crypt)
      if (text === undefined) return
      // On a device that is full it makes room for itself.
      await Storage.delete(start + name, crypt)
      await Storage.save(startOf(userId) + name, text, crypt)
    }
    // What can't be kept is no reason to refuse a sign-in.
    for (const name of await typedHere().catch(() => [])) await move(name).catch(() => {})
    await Storage.deleteAll(start, crypt).catch(() => {})
    await forgetVisit().catch(() => {})
    session.person.userId = userId
  })

/** The apps do so at each start, browsers by themselves when the tab is closed. */
export const forgetVisit = () => Storage.delete(TYPED)

export const emptyOwnStorage = (userId: string) =>
  inTurn(() => Storage.deleteAll(startOf(userId), crypt))
