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
  /** Her picture. */
  userHeader?: string
}

/** One that is heard as it is said. */
export const heardMessage = ({ n, u, c, i }: ChatEnvelope): ChatMessage => ({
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

/** So many messages stay. */
export const MOST = 100

const isSame = (one: ChatMessage, other?: ChatMessage) =>
  one.uId === other?.uId &&
  one.userName === other?.userName &&
  one.userMessage === other?.userMessage

/**
 * Puts the history before what was heard since she entered. The messages that came in while it was on
 * its way stand in both: at its end, and somewhere among the others.
 */
export function joinMessages(history: ChatMessage[], heard: ChatMessage[]): ChatMessage[] {
  for (let end = heard.length; end > 0; end -= 1) {
    const common = heard.slice(Math.max(0, end - history.length), end)
    const older = history.slice(0, history.length - common.length)
    const newer = history.slice(older.length)
    if (newer.length && newer.every((message, i) => isSame(message, common[i]))) {
      return [...older, ...heard].slice(-MOST)
    }
  }
  return [...history, ...heard].slice(-MOST)
}
