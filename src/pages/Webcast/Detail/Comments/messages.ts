import type { ChatEnvelope } from '@/api/chatRoom'
import { randomUUID } from '@/platform/uuid'
import type { ChatRecord } from '@/services/live/webcasts'
import { decodeText } from '@/utils/decodeText'
import { createShared } from '@/utils/shared'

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
  // Not the id of the record: the same message may also have arrived live, and two equal ones may change places.
  id: randomUUID(),
  userName: record.userName,
  userMessage: record.msgContent,
  uId: record.userId,
  userHeader: record.headimgurl,
})

/** How many messages a chat keeps. */
export const MAX_MESSAGES = 100

/** For how long a message may still arrive after the history that contains it, in milliseconds. */
const OVERLAP = 2000

/**
 * The messages of one room, oldest first. They arrive live, and the history adds those from before the user
 * entered the room, and from the times when she was disconnected.
 */
export function createChat(roomId?: string) {
  const messages = createShared<ChatMessage[]>([])
  const keep = (all: ChatMessage[]) => messages.set(all.slice(-MAX_MESSAGES))
  /** The messages that were shown when the history was last requested. */
  let earlier = new Set<ChatMessage>()
  /** Messages from the history that haven't arrived live. */
  let ahead: ChatMessage[] = []
  let overlapEnd = 0

  return {
    roomId,
    messages,

    receive(received: ChatMessage[]) {
      if (Date.now() > overlapEnd) ahead = []
      keep([...messages.get(), ...received.filter((message) => !take(ahead, message))])
    },

    /** Called before the history is requested. Returns a function that adds the response. */
    expectHistory() {
      const shown = new Set(messages.get())
      earlier = shown
      return (history: ChatMessage[]) => {
        // The history has been requested again, and that response will contain more.
        if (earlier !== shown) return
        const older = messages.get().filter((message) => shown.has(message))
        const newer = messages.get().filter((message) => !shown.has(message))
        const known = history.map((message) => take(older, message) ?? take(newer, message))
        ahead = history.filter((_, i) => !known[i])
        overlapEnd = Date.now() + OVERLAP
        keep([...older, ...history.map((message, i) => known[i] ?? message), ...newer])
      }
    },
  }
}

/** Removes the last message with the same sender and text from a list, and returns it. */
function take(messages: ChatMessage[], { uId, userName, userMessage }: ChatMessage) {
  const place = messages.findLastIndex(
    (one) => one.uId === uId && one.userName === userName && one.userMessage === userMessage,
  )
  return place < 0 ? undefined : messages.splice(place, 1)[0]
}
