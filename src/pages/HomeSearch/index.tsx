import { type RouteProp, useRoute } from '@react-navigation/native'
import { Platform } from 'react-native'
import { Empty } from '@/components/Empty'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { SearchHeader } from '@/components/Search/SearchHeader'
import { useNavigation } from '@/hooks/useNavigation'
import type { RootScreens } from '@/routes/routes'
import { Results } from './Results'

/** One search over courses, meetings, webcasts and articles. */
export default function HomeSearch() {
  const { goBack, setParams } = useNavigation()
  const { keyword } = useRoute<RouteProp<RootScreens, 'HomeSearch'>>().params ?? {}
  useLightStatusBar()

  return (
    <>
      <SearchHeader
        // In a browser the keyboard would push the page about while it still comes in.
        autoFocus={Platform.OS !== 'web'}
        defaultValue={keyword}
        onSubmitEditing={({ nativeEvent }) => setParams({ keyword: nativeEvent.text || undefined })}
        onCancel={goBack}
      />
      {keyword ? <Results keyword={keyword} /> : <Empty text="搜索课程、会议、直播和健康科普" />}
    </>
  )
}
