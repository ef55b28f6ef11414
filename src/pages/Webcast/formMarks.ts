import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'

const KEY = 'CACHE_WEBCAST_FORM'

type Marks = Record<string, true>

/** A device that is full knows them until the app is closed, or somebody signs in. */
let remembered = { person: session.person, userId: '', marks: {} as Marks }

function marksNow(): Marks {
  const { person } = session
  const { userId } = person
  const isSame = remembered.person === person && remembered.userId === userId
  if (!isSame) remembered = { person, userId, marks: {} }
  return remembered.marks
}

/**
 * Whose forms this viewer has filled in, by the id of a webcast or of the group that it belongs to. Of
 * visitors only the device knows it.
 */
export function formMarks() {
  const own = ownStorage()
  const marks = marksNow()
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
