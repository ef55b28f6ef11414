import { useDeferredValue, useState } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import { copyText } from '@/components/copyText'
import { Empty } from '@/components/Empty'
import { useActionSheet } from '@/components/Modal/ActionSheet'
import { NewestButton } from '@/components/NewestButton'
import { Notice } from '@/components/Notice'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useListEnd } from '@/hooks/useListEnd'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import { useLang } from '@/i18n'
import { reportContent } from '@/services/live/chat'
import { useDispatch } from '@/store'
import { useShared } from '@/utils/shared'
import { MessageRow } from './MessageRow'
import type { ChatMessage } from './messages'
import type { Room } from './useRoom'

/** Shows the latest messages from before the user joined the room, and all since then. */
export function ChatRoom({ room }: { room: Room }) {
  const { liveId, identity, info, history } = room
  const dispatch = useDispatch()
  const lang = useLang()
  const { showActionSheet } = useActionSheet()
  const { list, listProps, isAtEnd, goToEnd } = useListEnd<ChatMessage>()

  const latest = useShared(room.chat.messages)
  // Deferred, so that new messages never slow down the typing. Only the first ones are shown at once.
  const deferred = useDeferredValue(latest)
  const messages = deferred.length ? deferred : latest
  const [shown, setShown] = useState(messages)
  // While the user reads older messages, the list doesn't change.
  const rows = isAtEnd ? messages : shown
  if (isAtEnd && shown !== messages) setShown(messages)

  const { submit: complain } = useSubmit(async ({ uId = '', userMessage }: ChatMessage) => {
    await dispatch(reportContent({ reportedId: uId, content: userMessage, liveId }))
    toast.show('已投诉')
  }, '投诉失败')

  const offerActions = useStableCallback((message: ChatMessage) =>
    showActionSheet({
      actions: [
        { name: lang('复制'), act: () => copyText(message.userMessage) },
        { name: lang('投诉'), act: () => complain(message) },
      ],
      onSelect: (_, { act }) => void act(),
    }),
  )

  if (!info.record) return <Notice {...info} />
  if (!room.chatId) return <Empty white />
  if (!rows.length && !history.record) return <Notice {...history} />
  return (
    <View style={styles.page}>
      <FlatList
        ref={list}
        {...listProps}
        windowSize={3}
        role="log"
        data={rows}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => (
          <MessageRow
            message={item}
            isOwn={!!item.uId && item.uId === identity}
            onLongPress={offerActions}
          />
        )}
        ListEmptyComponent={<Empty white />}
        contentContainerStyle={styles.content}
      />
      {!isAtEnd && <NewestButton onPress={goToEnd} />}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  content: { paddingBottom: 10 },
})
