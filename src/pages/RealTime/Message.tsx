import { PagedList } from '@/components/PagedList'
import { useNavigation } from '@/hooks/useNavigation'
import { usePagedList } from '@/hooks/usePagedList'
import { getNoticeMessages, markAllNoticeMessagesRead } from '@/services/user'
import { useDispatch } from '@/store'
import { MessageRow } from './MessageRow'
import { useReadAll } from './useReadAll'

export function Message() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const list = usePagedList({}, (query) => dispatch(getNoticeMessages(query)), {
    pageSize: 20,
    isVolatile: true,
  })
  useReadAll(() => dispatch(markAllNoticeMessagesRead()), '站内信全部已读', list.refresh)

  return (
    <PagedList
      list={list}
      renderRow={({ id, msgType = '', content, fillDate, isRead }) => (
        <MessageRow
          group={GROUPS[msgType] ?? '站内信'}
          title={content}
          time={fillDate}
          isRead={isRead}
          onPress={() => navigate('NoticeMessageDetail', { id })}
        />
      )}
    />
  )
}

const GROUPS: Record<string, string | undefined> = {
  system: '系统消息',
  server: '服务消息',
  custom: '自定义消息',
}
