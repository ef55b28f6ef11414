import dayjs from 'dayjs'
import type { ChatEnvelope } from '@/api/chatRoom'
import { sendRoomMessage } from '@/services/live/chat'
import { useDispatch, useSelector } from '@/store'
import type { Room } from './useRoom'

/** What a visitor is called until the app is closed. */
const visitorName = `游客${Math.random().toString(32).slice(2, 8)}`

/** Says something in a room; answers whether the room was there to hear it. */
export function useSay({ chatId }: Room) {
  const dispatch = useDispatch()
  const { token, userInfo } = useSelector(({ auth }) => auth)
  const { userName, userId, headimgurl } = token ? userInfo : {}

  return async function say(text: string): Promise<boolean> {
    const message: ChatEnvelope = {
      n: encodeURIComponent(userName || visitorName),
      u: userId,
      c: encodeURIComponent(text),
      d: encodeURIComponent(dayjs().format('HH:mm:ss')),
      i: headimgurl,
    }
    return !!chatId && (await dispatch(sendRoomMessage(JSON.stringify(message))))
  }
}
