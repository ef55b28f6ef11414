import { Storage } from '@/platform/storage'
import type { MeetResourceDetail, TemplateTile } from '@/services/meet/types'

/** Identifies a tile that the organiser has designed. The server has no record for such a tile. */
type TileName = { meetId: string; tile: string }

const KEY = 'MEET_MODULE'

/** Also kept in memory: the tile's pictures may be too large for the storage of the device. */
let last: (MeetResourceDetail & TileName) | undefined

/** Stores the content of a tile for its guide page, `HelperDetail`, which needs it again after a reload. */
export function storeTile(name: TileName, props: TemplateTile['props']) {
  last = { ...props, ...name }
  return Storage.save(KEY, last).catch(() => {})
}

export async function readTile({ meetId, tile }: Partial<TileName>) {
  const stored = last ?? (await Storage.get<typeof last>(KEY))
  const isMeant = !!tile && stored?.tile === tile && stored.meetId === meetId
  return isMeant ? stored : undefined
}
