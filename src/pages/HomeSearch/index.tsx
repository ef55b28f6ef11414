import { Platform } from 'react-native'
import { Empty } from '@/components/Empty'
import { SearchHeader } from '@/components/Search/SearchHeader'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useNavigation } from '@/hooks/useNavigation'
import type { RootScreens, ScreenProps } from '@/routes/routes'
import { Results } from './Results'

/** One search over courses, meetings, webcasts and articles. */
export default function HomeSearch({ route }: ScreenProps<RootScreens, 'HomeSearch'>) {
  const { goBack, setParams } = useNavigation()
  const keyword = route.params?.keyword
  useLoginChanges({ onSignOut: () => setParams({ keyword: undefined }) })

  return (
    <>
      <SearchHeader
        // In a browser, the keyboard would move the page during its opening animation.
        autoFocus={Platform.OS !== 'web'}
        defaultValue={keyword}
        onSubmitEditing={({ nativeEvent }) => setParams({ keyword: nativeEvent.text || undefined })}
        onCancel={goBack}
      />
      {keyword ? <Results keyword={keyword} /> : <Empty text="搜索课程、会议、直播和健康科普" />}
    </>
  )
}
