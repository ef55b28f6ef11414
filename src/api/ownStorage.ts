import { nextFrame } from '@/platform/nextFrame'
import { Storage } from '@/platform/storage'
import { createQueue } from '@/utils/createQueue'
import { session } from './session'

export type OwnOptions = {
  /** The data is kept when the user signs out, and is there again when she signs in. */
  isLasting?: boolean
  /** The data is typed text that hasn't been sent. A visitor who signs in keeps it. */
  isTyped?: boolean
}

const crypt = { crypt: true }
const prefixOf = (userId: string, { isLasting }: OwnOptions = {}) =>
  `${isLasting ? 'LASTING' : 'OWN'}_${encodeURIComponent(userId)}/`

/** Stores the names of the entries that visitors have typed since the app, or this browser tab, was opened. */
const TYPED = 'TYPED_HERE'

const readTypedNames = async () => (await Storage.get<string[]>(TYPED)) ?? []

async function addTypedName(name: string) {
  const names = await readTypedNames()
  if (!names.includes(name)) await Storage.save(TYPED, [...names, name])
}

/** Runs all tasks in order, so that the last text typed stays, and nothing is written after a sign-out. */
const inTurn = createQueue()

/**
 * Stores data of the current user on the device, encrypted: drafts, answers, records that are still to be
 * sent. No other user can read it, and only the user's own sign-out deletes it.
 *
 *     const own = ownStorage()
 *     await own.save('EXAM_12', answers)
 *     const answers = await own.get<Answers>('EXAM_12')
 *
 * `own` belongs to the user who was signed in when it was created. After she has signed out, it reads and
 * writes nothing, so a late response stores nothing for the next user.
 *
 * Visitors have such a storage, too. When a visitor signs in, her account takes over what she has typed
 * during this visit (`isTyped`). The visitors' other data is deleted, because it may be somebody else's.
 * Data with `isLasting` stays, and every visitor of this device can read it.
 */
export function ownStorage(options?: OwnOptions) {
  const { person } = session
  const { userId } = person
  // A visitor may sign in while her page uses this storage. From then on, her data is stored under her user id.
  // Only lasting data is still stored for all visitors.
  const ifSameUser = <Result>(task: (prefix: string) => Promise<Result>) =>
    inTurn(async () =>
      session.person === person
        ? task(prefixOf(options?.isLasting ? userId : person.userId, options))
        : undefined,
    )

  return {
    get: <Value>(name: string) => ifSameUser((prefix) => Storage.get<Value>(prefix + name, crypt)),
    save: (name: string, value: unknown) =>
      ifSameUser(async (prefix) => {
        // A form saves after each letter that is typed. The letter should be drawn before it is stored.
        if (options?.isTyped) await nextFrame()
        await Storage.save(prefix + name, value, crypt)
        if (options?.isTyped && !person.userId) await addTypedName(name)
      }),
    delete: (name: string) => ifSameUser((prefix) => Storage.delete(prefix + name, crypt)),
    async names(beginning = ''): Promise<string[]> {
      const names = await ifSameUser(async (prefix) =>
        (await Storage.keys(prefix + beginning, crypt)).map((key) => key.slice(prefix.length)),
      )
      return names ?? []
    },
  }
}

/** Moves what a visitor has typed to her account when she signs in. Other data of visitors is deleted. */
export const moveVisitorDataTo = (userId: string) =>
  inTurn(async () => {
    const prefix = prefixOf('')
    async function move(name: string) {
      const text = await Storage.getText(prefix + name, crypt)
      if (text === undefined) return
      // A full device has room for the text only after its first copy is deleted.
      await Storage.delete(prefix + name, crypt)
      await Storage.save(prefixOf(userId) + name, text, crypt)
    }
    // The sign-in must succeed even if the data can't be moved.
    for (const name of await readTypedNames().catch(() => [])) await move(name).catch(() => {})
    await Storage.deleteAll(prefix, crypt).catch(() => {})
    await forgetTypedNames().catch(() => {})
    session.person.userId = userId
  })

/**
 * Called at each start of the apps, so that the next visitor who signs in doesn't get what earlier ones have
 * typed. A browser deletes the entry itself when the tab is closed.
 */
export const forgetTypedNames = () => Storage.delete(TYPED)

export const emptyOwnStorage = (userId: string) =>
  inTurn(() => Storage.deleteAll(prefixOf(userId), crypt))
