import { useEffect, useState } from 'react'
import { useMessage } from '@/hooks/useMessage'
import { useRecord } from '@/hooks/useRecord'
import {
  getChatInfo,
  getCommentList,
  joinRoom,
  onRoomMessage,
  onUserCount,
} from '@/services/live/chat'
import { useDispatch } from '@/store'
import { magnitude } from '@/utils/numberUtil'
import { createShared } from '@/utils/shared'
import { type ChatMessage, MAX_MESSAGES, receivedMessage, storedMessage } from './messages'
import { useIdentity } from './useIdentity'
import { useSendToRoom } from './useSendToRoom'

/** In milliseconds. The many messages that may arrive during this time are rendered together. */
const RENDER_INTERVAL = 250

export type Room = ReturnType<typeof useRoom>

/**
 * Joins the chat room of a webcast while `isOpen`. `received` and `userCount` are shared values, so that only
 * the components that show them re-render.
 */
export function useRoom(liveId: string, isOpen: boolean) {
  const dispatch = useDispatch()
  const identity = useIdentity()
  const [received] = useState(() => createShared<ChatMessage[]>([]))
  const [userCount] = useState(() => createShared<number | string>(0))
  const info = useRecord(isOpen ? liveId : undefined, findRoom, '获取失败')
  const chatId = info.record?.chatId
  const history = useRecord(chatId, readHistory, '获取失败')
  const ownMessage = useMessage(useSendToRoom(chatId))

  async function findRoom() {
    return isOpen ? ((await dispatch(getChatInfo(liveId))) ?? {}) : undefined
  }
  async function readHistory() {
    if (!chatId) return undefined
    const { list } = await dispatch(getCommentList({ pageIndex: 1, pageSize: 30, chatId }))
    return list.map(storedMessage).reverse()
  }

  useEffect(() => {
    if (!chatId || !identity) return
    const waiting: ChatMessage[] = []
    const timer = setInterval(() => {
      if (waiting.length)
        received.set([...received.get(), ...waiting.splice(0)].slice(-MAX_MESSAGES))
    }, RENDER_INTERVAL)

    const leave = dispatch(joinRoom(chatId, identity))
    const key = identity + chatId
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
      received.set([])
    }
  }, [dispatch, chatId, identity, received, userCount])

  return { liveId, identity, chatId, info, history, received, userCount, ownMessage }
}
