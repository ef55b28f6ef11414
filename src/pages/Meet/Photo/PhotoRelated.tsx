import type { MeetScreens, ScreenProps } from '@/navigation/routes'
import { PhotoGrid } from './PhotoGrid'
import { usePreview } from './usePreview'

/** The photos that show the people of one photo. */
export function PhotoRelated({ route }: ScreenProps<MeetScreens, 'PhotoRelated'>) {
  const preview = usePreview()
  return <PhotoGrid question={route.params.filter} isFace onPress={preview} />
}
