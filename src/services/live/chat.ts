import type { ChatEnvelope, Keyed } from '@/api/chatRoom'
import { path } from '@/utils/path'
import { asPage, type Page, type PageQuery } from '../page'
import { request, type SocketAction } from '../request'
import { anon, type ChatRecord } from './webcasts'

export const getChatInfo = (liveId: string) =>
  request<{ chatId?: string } | undefined>((api) =>
    api.get(path`/chatRoom/getChatRoom/${liveId}`, { cfg: anon }),
  )

/** The history, newest first. */
export const getCommentList = (data: PageQuery & { chatId: string }) =>
  request((api) =>
    api
      .post<Page<ChatRecord>>('/chatRoom/getChatContentInfoList', { data, cfg: anon })
      .then(asPage),
  )

/** `reportedId` wrote the `content` that is complained of. */
export const reportContent = (data: { reportedId: string; content: string; liveId: string }) =>
  request((api) => api.post('/chatRoom/reportContent', { data }))

/** Answers with what leaves the room again. */
export const joinRoom = (roomId: string, userId: string): SocketAction<() => void> => ({
  wss: (rooms) => rooms.joinRoom(roomId, userId),
})

export const onRoomMessage = (
  callback: (message: Keyed<ChatEnvelope>) => void,
): SocketAction<void> => ({ wss: (rooms) => rooms.onMessage(callback) })

export const onUserCount = (callback: (count: Keyed<number>) => void): SocketAction<void> => ({
  wss: (rooms) => rooms.onUserCount(callback),
})

/** Sends a `ChatEnvelope` as JSON text; answers whether the room was connected to take it. */
export const sendRoomMessage = (text: string): SocketAction<Promise<boolean>> => ({
  wss: (rooms) => rooms.sendMessage(text),
})
