import { ownStorage } from '@/api/ownStorage'

const KEY = 'CACHE_WEBCAST_FORM'

/**
 * Whose forms this viewer has filled in, by the id of a webcast or of the group that it belongs to. Of
 * visitors only the device knows it.
 */
export function formMarks() {
  const own = ownStorage()
  const read = async () => (await own.get<Record<string, true>>(KEY)) ?? {}
  return {
    async has(...ids: (string | undefined)[]) {
      const marks = await read()
      return ids.some((id) => !!id && marks[id] === true)
    },
    add: async (id: string) => own.save(KEY, { ...(await read()), [id]: true }),
  }
}
