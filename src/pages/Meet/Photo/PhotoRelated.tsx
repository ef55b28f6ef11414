import { Empty } from '@/components/Empty'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { PhotoGrid } from './PhotoGrid'
import { usePreview } from './usePreview'

/** The photos that show the people of one photo. */
export function PhotoRelated({ route }: ScreenProps<MeetScreens, 'PhotoRelated'>) {
  const { filter } = route.params
  const preview = usePreview()
  if (!filter) return <Empty text="请从照片直播中查看相关照片" />
  return <PhotoGrid question={filter} isFace onPress={preview} />
}
