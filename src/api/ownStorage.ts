import { nextFrame } from '@/platform/nextFrame'
import { Storage, tabEntry } from '@/platform/storage'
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

/**
 * The names of the entries that visitors have typed in this tab. Only these move to the account of a visitor
 * who signs in: the others were typed by earlier visitors.
 */
const typedNames = tabEntry<string[]>('TYPED_HERE')

async function addTypedName(name: string) {
  const names = (await typedNames.get()) ?? []
  if (!names.includes(name)) await typedNames.save([...names, name])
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
    const names = await typedNames.get().catch(() => [])
    for (const name of names ?? []) await move(name).catch(() => {})
    await Storage.deleteAll(prefix, crypt).catch(() => {})
    await typedNames.delete().catch(() => {})
    session.person.userId = userId
  })

export const emptyOwnStorage = (userId: string) =>
  inTurn(() => Storage.deleteAll(prefixOf(userId), crypt))
