import { Storage } from '@/platform/storage'
import type { MeetResourceDetail, TemplateTile } from '@/services/meet/types'

/** Names a tile that the organiser has laid out; the server knows it by no id of its own. */
type TileName = { meetId: string; tile: string }

const KEY = 'MEET_MODULE'

/** The guide page of such a tile shows what the tile itself holds, also after a reload. */
export const storeTile = (name: TileName, props: TemplateTile['props']) =>
  Storage.save(KEY, { ...props, ...name })

export async function readTile({ meetId, tile }: Partial<TileName>) {
  const stored = await Storage.get<MeetResourceDetail & TileName>(KEY)
  const isMeant = !!tile && stored?.tile === tile && stored.meetId === meetId
  return isMeant ? stored : undefined
}
