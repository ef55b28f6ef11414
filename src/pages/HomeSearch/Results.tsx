import { Cell } from '@/components/Cell'
import { PagedList } from '@/components/PagedList'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { usePagedList } from '@/hooks/usePagedList'
import { type SearchResult, search } from '@/services/home'
import { useDispatch } from '@/store'

export function Results({ keyword }: { keyword: string }) {
  const dispatch = useDispatch()
  const open = useOpenResult()
  const list = usePagedList({ param: keyword }, (query) => dispatch(search(query)), {
    pageSize: 15,
    // Records of two kinds may have the same id.
    keyOf: ({ searchType, id }) => `${searchType} ${id}`,
    failureText: '搜索失败',
  })

  return (
    <PagedList
      list={list}
      renderRow={(result, index) => (
        <Cell
          title={highlightKeyword(keyword, result.searchName)}
          info={KINDS[result.searchType]}
          borderTop={index > 0}
          onPress={() => open(result)}
        />
      )}
    />
  )
}

const KINDS: Partial<Record<SearchResult['searchType'], string>> = {
  course: '课程',
  meet: '会议',
  live: '直播',
}

function useOpenResult() {
  const { navigate } = useNavigation()
  return ({ id, searchType }: SearchResult) => {
    switch (searchType) {
      case 'course':
        return navigate('Course', { screen: 'CourseDetail', params: { id } })
      case 'meet':
        return navigate('Meet', { screen: 'MeetDetail', params: { id } })
      case 'live':
        return navigate('Webcast', { screen: 'WebcastDetail', params: { liveId: id } })
      case 'health':
        return navigate('DynamicDetail', { id })
      default:
        toast.show('该内容暂不支持跳转查看！')
    }
  }
}
