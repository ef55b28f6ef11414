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
import { type ChatMessage, heardMessage, MOST, storedMessage } from './messages'
import { useIdentity } from './useIdentity'
import { useSay } from './useSay'

/** Twenty of them a second are still drawn only four times. */
const PACE = 250

export type Room = ReturnType<typeof useRoom>

/**
 * The chat room of a webcast, from the moment when its viewer is let in until she leaves the page. What
 * comes in redraws only those who show it.
 */
export function useRoom(liveId: string, isOpen: boolean) {
  const dispatch = useDispatch()
  const identity = useIdentity()
  const [heard] = useState(() => createShared<ChatMessage[]>([]))
  const [userCount] = useState(() => createShared<number | string>(0))
  const info = useRecord(isOpen ? liveId : undefined, findRoom, '获取失败')
  const chatId = info.record?.chatId
  const history = useRecord(chatId, readHistory, '获取失败')
  const ownMessage = useMessage(useSay(chatId))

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
      if (waiting.length) heard.set([...heard.get(), ...waiting.splice(0)].slice(-MOST))
    }, PACE)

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
        if (message) waiting.push(heardMessage(message))
      }),
    )
    return () => {
      leave()
      clearInterval(timer)
      heard.set([])
    }
  }, [dispatch, chatId, identity, heard, userCount])

  return { liveId, identity, chatId, info, history, heard, userCount, ownMessage }
}
