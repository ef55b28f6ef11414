import { useEffect, useState } from 'react'
import { useMessage } from '@/hooks/useMessage'
import { usePolling } from '@/hooks/usePolling'
import { useRecord } from '@/hooks/useRecord'
import {
  getChatInfo,
  getCommentList,
  joinRoom,
  onRoomConnect,
  onRoomMessage,
  onUserCount,
} from '@/services/live/chat'
import { useDispatch } from '@/store'
import { magnitude } from '@/utils/numberUtil'
import { createShared } from '@/utils/shared'
import {
  type ChatMessage,
  createChat,
  MAX_MESSAGES,
  receivedMessage,
  storedMessage,
} from './messages'
import { useIdentity } from './useIdentity'
import { useSendToRoom } from './useSendToRoom'

/** In milliseconds. The many messages that may arrive during this time are rendered together. */
const RENDER_INTERVAL = 250

/**
 * In milliseconds. When the room is connected later than this after the history was requested, also after a
 * lost connection, the history is requested again: what was said in between has not arrived.
 */
const MAX_GAP = 3000

export type Room = ReturnType<typeof useRoom>

/**
 * Joins the chat room of a webcast while `isOpen`. The messages and `userCount` are shared values, so that only
 * the components that show them re-render.
 */
export function useRoom(liveId: string, isOpen: boolean) {
  const dispatch = useDispatch()
  const identity = useIdentity()
  const [userCount] = useState(() => createShared<number | string>(0))
  const info = useRecord(isOpen ? liveId : undefined, findRoom, '获取失败')
  const chatId = info.record?.chatId
  const [chat, setChat] = useState(() => createChat(chatId))
  if (chat.roomId !== chatId) setChat(createChat(chatId))
  /**
   * The messages are in `chat`. The record is only the time when they were requested. A failure is shown in place
   * of the messages only.
   */
  const history = useRecord(chatId, readHistory)
  const [connectedAt, setConnectedAt] = useState(0)
  const isIncomplete = !!history.record && connectedAt > history.record + MAX_GAP
  usePolling(isIncomplete, history.recheck)
  const ownMessage = useMessage(useSendToRoom())

  async function findRoom() {
    return isOpen ? ((await dispatch(getChatInfo(liveId))) ?? {}) : undefined
  }
  async function readHistory(earlier?: number) {
    if (!chatId) return 0
    const requestedAt = Date.now()
    const addHistory = chat.expectHistory()
    const pageSize = earlier ? MAX_MESSAGES : 30
    const { list } = await dispatch(getCommentList({ pageIndex: 1, pageSize, chatId }))
    addHistory(list.map(storedMessage).reverse())
    return requestedAt
  }

  useEffect(() => {
    if (!chatId || !identity) return
    const waiting: ChatMessage[] = []
    const timer = setInterval(() => {
      if (waiting.length) chat.receive(waiting.splice(0))
    }, RENDER_INTERVAL)

    const leave = dispatch(joinRoom(chatId, identity))
    const key = identity + chatId
    dispatch(onRoomConnect(() => setConnectedAt(Date.now())))
    dispatch(
      onUserCount((counts) => {
        const count = counts[key]
        if (count) userCount.set(magnitude(count))
      }),
    )
    dispatch(
      onRoomMessage((messages) => {
        const message = messages[key]
        if (message) waiting.push(receivedMessage(message))
      }),
    )
    return () => {
      leave()
      clearInterval(timer)
    }
  }, [dispatch, chatId, identity, chat, userCount])

  return { liveId, identity, chatId, info, history, chat, userCount, ownMessage }
}
