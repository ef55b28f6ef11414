import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'

const KEY = 'CACHE_WEBCAST_FORM'

type Marks = Record<string, true>

/** A device that is full knows them until the app is closed. */
const remembered = new WeakMap<object, Marks>()

/**
 * Whose forms this viewer has filled in, by the id of a webcast or of the group that it belongs to. Of
 * visitors only the device knows it.
 */
export function formMarks() {
  const own = ownStorage()
  const marks = remembered.get(session.person) ?? {}
  remembered.set(session.person, marks)
  const kept = () => own.get<Marks>(KEY)
  return {
    async has(...ids: (string | undefined)[]) {
      const known = { ...(await kept().catch(() => undefined)), ...marks }
      return ids.some((id) => !!id && known[id] === true)
    },
    async add(id: string) {
      marks[id] = true
      await own.save(KEY, { ...(await kept()), ...marks })
    },
  }
}
