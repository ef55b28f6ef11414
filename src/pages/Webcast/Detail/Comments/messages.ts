import type { ChatEnvelope } from '@/api/chatRoom'
import { randomUUID } from '@/platform/uuid'
import type { ChatRecord } from '@/services/live/webcasts'
import { decodeText } from '@/utils/decodeText'

export type ChatMessage = {
  id: string
  userName: string
  userMessage: string
  /** The sender's account; visitors have none. */
  uId?: string
  /** The address of the sender's picture. */
  userHeader?: string
}

export const receivedMessage = ({ n, u, c, i }: ChatEnvelope): ChatMessage => ({
  id: randomUUID(),
  userName: decodeText(n),
  userMessage: decodeText(c),
  uId: u,
  userHeader: i && decodeText(i),
})

export const storedMessage = (record: ChatRecord): ChatMessage => ({
  id: record.id || randomUUID(),
  userName: record.userName,
  userMessage: record.msgContent,
  uId: record.userId,
  userHeader: record.headimgurl,
})

export const MAX_MESSAGES = 100

const isSame = (one: ChatMessage, other?: ChatMessage) =>
  one.uId === other?.uId &&
  one.userName === other?.userName &&
  one.userMessage === other?.userMessage

/**
 * Joins the history and the messages received since the user entered the room. Messages that arrived while
 * the history was loading are in both lists: at the end of the history, and somewhere in `received`.
 */
export function joinMessages(history: ChatMessage[], received: ChatMessage[]): ChatMessage[] {
  for (let end = received.length; end > 0; end -= 1) {
    const common = received.slice(Math.max(0, end - history.length), end)
    const older = history.slice(0, history.length - common.length)
    const newer = history.slice(older.length)
    if (newer.length && newer.every((message, i) => isSame(message, common[i]))) {
      return [...older, ...received].slice(-MAX_MESSAGES)
    }
  }
  return [...history, ...received].slice(-MAX_MESSAGES)
}
