import dayjs from 'dayjs'
import type { ChatEnvelope } from '@/api/chatRoom'
import { refusal } from '@/api/failure'
import { sendRoomMessage } from '@/services/live/chat'
import { useDispatch, useSelector } from '@/store'

/** What a visitor is called until the app is closed. */
const visitorName = `游客${Math.random().toString(32).slice(2, 8)}`

/** Says something in a room, and fails while the room isn't there to hear it. */
export function useSay(chatId?: string) {
  const dispatch = useDispatch()
  const { token, userInfo } = useSelector(({ auth }) => auth)
  const { userName, userId, headimgurl } = token ? userInfo : {}

  return async function say(text: string) {
    const message: ChatEnvelope = {
      n: encodeURIComponent(userName || visitorName),
      u: userId,
      c: encodeURIComponent(text),
      d: encodeURIComponent(dayjs().format('HH:mm:ss')),
      i: headimgurl,
    }
    const isHeard = !!chatId && (await dispatch(sendRoomMessage(JSON.stringify(message))))
    if (!isHeard) throw refusal('正在连接聊天室，请稍后再发')
  }
}
