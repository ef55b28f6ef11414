/*
 * Shows the face-matched photo grid for the filter in the route, and a press opens the photo in
 * the preview.
 */
import { Empty } from '@/components/Empty'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { PhotoGrid } from './PhotoGrid'
import { usePreview } from './usePreview'

/** All photos of the people in one photo. */
export function PhotoRelated({ route }: ScreenProps<MeetScreens, 'PhotoRelated'>) {
  const { filter } = route.params
  // Called before the early return, since React needs the same hooks on each render.
  const preview = usePreview()
  if (!filter) return <Empty text="请从照片直播中查看相关照片" />
  return <PhotoGrid filters={filter} isFace onPress={preview} />
}
