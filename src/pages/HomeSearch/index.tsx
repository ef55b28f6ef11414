import { useState } from 'react'
import { Platform } from 'react-native'
import { Empty } from '@/components/Empty'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { SearchHeader } from '@/components/Search/SearchHeader'
import { useNavigation } from '@/hooks/useNavigation'
import { Results } from './Results'

/** One search over courses, meetings, webcasts and articles. */
export default function HomeSearch() {
  const { goBack } = useNavigation()
  const [keyword, setKeyword] = useState<string>()
  useLightStatusBar()

  return (
    <>
      <SearchHeader
        // In a browser the keyboard would push the page about while it still comes in.
        autoFocus={Platform.OS !== 'web'}
        onSubmitEditing={({ nativeEvent }) => setKeyword(nativeEvent.text)}
        onCancel={goBack}
      />
      {keyword === undefined ? (
        <Empty text="搜索课程、会议、直播和健康科普" />
      ) : (
        <Results keyword={keyword} />
      )}
    </>
  )
}
