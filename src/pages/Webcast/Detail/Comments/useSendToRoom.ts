import dayjs from 'dayjs'
import type { ChatEnvelope } from '@/api/chatRoom'
import { sendRoomMessage } from '@/services/live/chat'
import { useDispatch, useSelector } from '@/store'

/** A visitor's name in all chat rooms, until the app is closed. */
const visitorName = `游客${Math.random().toString(32).slice(2, 8)}`

/** Returns a function that sends a text to the room. */
export function useSendToRoom() {
  const dispatch = useDispatch()
  const { token, userInfo } = useSelector(({ auth }) => auth)
  const { userName, userId, headimgurl } = token ? userInfo : {}

  return async function sendToRoom(text: string) {
    const message: ChatEnvelope = {
      n: encodeURIComponent(userName || visitorName),
      u: userId,
      c: encodeURIComponent(text),
      d: encodeURIComponent(dayjs().format('HH:mm:ss')),
      i: headimgurl,
    }
    await dispatch(sendRoomMessage(message))
  }
}
