/*
 * Renders the exchanges as a scrolling log, with a welcome in place of an empty list and a bubble
 * of dots at its foot while a question is being typed or spoken. `useNewestInView` gets the
 * exchanges and returns refs and list props, which have to be attached to the elements below,
 * together with what the button at the end needs. Questions just pass through: a suggestion or a
 * repeated question goes up to the parent's callbacks, and new exchanges come back down as props.
 */
import { FlatList, StyleSheet, View } from 'react-native'
import { NewestButton } from '@/components/NewestButton'
import { ThinkingDots } from '@/components/ThinkingDots'
import { useRecord } from '@/hooks/useRecord'
import { getBotInfo } from '@/services/ai'
import { useDispatch } from '@/store'
import { OwnBubble } from './Bubble'
import { ExchangeRow } from './ExchangeRow'
import type { Exchange } from './useConversation'
import { useNewestInView } from './useNewestInView'
import { Welcome } from './Welcome'

type ConversationProps = {
  /**
   * Oldest first: the last one is treated as the newest. Each `id` has to be unique, because it is
   * the key of the row.
   */
  exchanges: Exchange[]
  /** The user is typing or speaking a question. */
  isAsking: boolean
  onAsk: (question: string) => void
  onAskAgain: (exchange: Exchange) => void
}

export function Conversation({ exchanges, isAsking, onAsk, onAskAgain }: ConversationProps) {
  const dispatch = useDispatch()
  const { record: bot, isLoading } = useRecord('bot', () => dispatch(getBotInfo()))
  // `newestRow` belongs on the last row. With 3 exchanges it is attached at index 2, and it moves
  // to index 3 when a fourth one is added.
  const { list, box, newestRow, listProps, isAtEnd, goToEnd } = useNewestInView(exchanges)

  return (
    <View ref={box} style={styles.box}>
      <FlatList
        ref={list}
        {...listProps}
        role="log"
        data={exchanges}
        keyExtractor={({ id }) => id}
        renderItem={({ item, index }) => (
          <View ref={index === exchanges.length - 1 ? newestRow : undefined}>
            <ExchangeRow exchange={item} onAskAgain={onAskAgain} />
          </View>
        )}
        ListEmptyComponent={<Welcome bot={bot} isLoading={isLoading} onAsk={onAsk} />}
        ListFooterComponent={
          isAsking ? (
            <OwnBubble>
              <ThinkingDots />
            </OwnBubble>
          ) : null
        }
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      />
      {!isAtEnd && <NewestButton onPress={goToEnd} />}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  content: { paddingTop: 10, paddingBottom: 10, paddingHorizontal: 15 },
})
