import { Storage } from '@/platform/storage'
import type { MeetResourceDetail, TemplateTile } from '@/services/meet/types'

/** Names a tile that the organiser has laid out; the server knows it by no id of its own. */
type TileName = { meetId: string; tile: string }

const KEY = 'MEET_MODULE'

/** The last one, for a device that has no room for the pictures in it. */
let last: (MeetResourceDetail & TileName) | undefined

/** The guide page of such a tile shows what the tile itself holds, also after a reload. */
export function storeTile(name: TileName, props: TemplateTile['props']) {
  last = { ...props, ...name }
  return Storage.save(KEY, last).catch(() => {})
}

export async function readTile({ meetId, tile }: Partial<TileName>) {
  const stored = last ?? (await Storage.get<typeof last>(KEY))
  const isMeant = !!tile && stored?.tile === tile && stored.meetId === meetId
  return isMeant ? stored : undefined
}
