/*
 * Loads one message by its id and shows its time above its text, which can be selected for
 * copying. `useRecord` supplies the message along with the loading state, and the `reload` in that
 * state also drives the pull to refresh. As long as there is no message, a `Notice` takes the
 * place of the page.
 */
import dayjs from 'dayjs'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Card } from '@/components/Card'
import { Notice } from '@/components/Notice'
import { RefreshControl } from '@/components/PagedList/RefreshControl'
import { usePull } from '@/components/PagedList/usePull'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { RootScreens, ScreenProps } from '@/routes/routes'
import { getNoticeMessageDetail } from '@/services/user'
import { useDispatch } from '@/store'

/** The server marks the message as read when it is loaded. */
export default function NoticeMessageDetail({
  route,
}: ScreenProps<RootScreens, 'NoticeMessageDetail'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const { record: message, ...loading } = useRecord(
    id,
    () => dispatch(getNoticeMessageDetail(id)),
    '获取消息详情失败',
  )
  // Stands before the early return, because hooks must run in the same order on each render.
  const pull = usePull(loading.reload)

  // Everything that `useRecord` returns besides the record goes to the notice; `gone` adds the
  // words for a message that doesn't exist.
  if (!message) return <Notice {...loading} gone="消息不存在" />
  return (
    <ScrollView
      refreshControl={<RefreshControl {...pull} />}
      contentContainerStyle={styles.content}
    >
      <Text style={styles.time}>
        {message.fillDate && dayjs(message.fillDate).format('YYYY-MM-DD HH:mm:ss')}
      </Text>
      <Card>
        <Text selectable style={styles.text}>
          {message.content}
        </Text>
      </Card>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  content: { gap: 10, padding: 20 },
  time: { ...theme.text.small, color: theme.slate, textAlign: 'right' },
  text: { ...theme.text.large, color: theme.black },
})
