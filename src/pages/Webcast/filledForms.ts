import { ownStorage } from '@/api/ownStorage'
import { session } from '@/api/session'

const KEY = 'CACHE_WEBCAST_FORM'

type Marks = Record<string, true>

/** The marks are also kept in memory, in case the device's storage is full. A sign-in drops them. */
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
 * visitors. Each id is that of a webcast, or of a group of webcasts.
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
