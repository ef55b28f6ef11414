/*
 * Loads the ranges of a meeting and picks one of three views: a notice while there is no record,
 * the basic part with an empty state if there are no ranges, or the album.
 */
import { Empty } from '@/components/Empty'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getDetailInfoByInfoId } from '@/services/meet/photos'
import { useDispatch } from '@/store'
import { Album } from './Album'
import { Basic } from './Basic'

/** The photos of a meeting. New ones appear while it takes place. */
export function Photo({ route }: ScreenProps<MeetScreens, 'Photo'>) {
  const { id, filter } = route.params
  const dispatch = useDispatch()
  const { record: ranges, ...loading } = useRecord(
    id,
    () => dispatch(getDetailInfoByInfoId(id)),
    '照片加载失败',
  )
  // An empty array is truthy, so a meeting without ranges passes this check and is handled by the
  // next one.
  if (!ranges) return <Notice {...loading} />
  if (!ranges.length) {
    return (
      <>
        <Basic id={id} />
        <Empty />
      </>
    )
  }
  return <Album id={id} ranges={ranges} filter={filter} />
}
