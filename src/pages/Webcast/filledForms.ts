import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'

const KEY = 'CACHE_WEBCAST_FORM'

type Marks = Record<string, true>

/** Also kept in memory, in case the device has no room left. Somebody who signs in starts with no marks. */
let remembered = { person: session.person, userId: '', marks: {} as Marks }

function currentMarks(): Marks {
  const { person } = session
  const { userId } = person
  const isSame = remembered.person === person && remembered.userId === userId
  if (!isSame) remembered = { person, userId, marks: {} }
  return remembered.marks
}

/**
 * Remembers for which webcasts the viewer has filled in the organiser's form: the server can't recognise
 * visitors. The ids are those of webcasts, or of the groups that these belong to.
 */
export function filledForms() {
  const own = ownStorage()
  const marks = currentMarks()
  const readStored = () => own.get<Marks>(KEY)
  return {
    async has(...ids: (string | undefined)[]) {
      const known = { ...(await readStored().catch(() => undefined)), ...marks }
      return ids.some((id) => !!id && known[id] === true)
    },
    async add(id: string) {
      marks[id] = true
      await own.save(KEY, { ...(await readStored()), ...marks })
    },
  }
}
