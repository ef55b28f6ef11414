import { PagedList } from '@/components/PagedList'
import { useNavigation } from '@/hooks/useNavigation'
import { usePagedList } from '@/hooks/usePagedList'
import { getNoticeList, readAllNotices } from '@/services/science'
import { useDispatch } from '@/store'
import { MessageRow } from './MessageRow'
import { useReadAll } from './useReadAll'

const PAGE_SIZE = 30
/** How many rows at the top of each page are marked "热". */
const HOT = 5

export function Dynamic() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const list = usePagedList(
    {},
    (query) => dispatch(getNoticeList({ ...query, dataType: 3, queryType: undefined })),
    { pageSize: PAGE_SIZE, isVolatile: true },
  )
  useReadAll(() => dispatch(readAllNotices()), '动态全部已读', list.refresh)

  return (
    <PagedList
      list={list}
      renderRow={({ id, ssrdType, title, publishDate, readStatus }, index) => (
        <MessageRow
          group={ssrdType || '热点'}
          title={title}
          time={publishDate}
          isRead={readStatus === 'Y'}
          isHot={index % PAGE_SIZE < HOT}
          onPress={() => navigate('DynamicDetail', { id })}
        />
      )}
    />
  )
}
