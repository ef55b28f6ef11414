/*
 * Covers a webcast's chat over two channels: requests that call `api`, and socket actions whose
 * `wss` function does its work once it is handed the rooms object. The webcast's id leads to a
 * `chatId`, which the list of earlier messages needs, while a report carries the `liveId` instead.
 * Both reading requests use `anon`; reporting does not.
 */
import type { ChatEnvelope, Keyed } from '@/api/chatRoom'
import { path } from '@/utils/path'
import { asPage, type Page, type PageQuery } from '../page'
import { request, type SocketAction } from '../request'
import { anon, type ChatRecord } from './webcasts'

/**
 * The answer as a whole or just its `chatId` may be missing, so callers have to check for both
 * before they load messages with `getCommentList`.
 */
export const getChatInfo = (liveId: string) =>
  request<{ chatId?: string } | undefined>((api) =>
    api.get(path`/chatRoom/getChatRoom/${liveId}`, { cfg: anon }),
  )

/** Newest messages first. */
export const getCommentList = (data: PageQuery & { chatId: string }) =>
  request((api) =>
    api
      .post<Page<ChatRecord>>('/chatRoom/getChatContentInfoList', { data, cfg: anon })
      .then(asPage),
  )

/** `reportedId` is the author of the reported `content`. */
export const reportContent = (data: { reportedId: string; content: string; liveId: string }) =>
  request((api) => api.post('/chatRoom/reportContent', { data }))

/** Returns a function that leaves the room. */
export const joinRoom = (roomId: string, userId: string): SocketAction<() => void> => ({
  wss: (rooms) => rooms.joinRoom(roomId, userId),
})

export const onRoomConnect = (callback: () => void): SocketAction<void> => ({
  wss: (rooms) => rooms.onConnect(callback),
})

export const onRoomMessage = (
  callback: (message: Keyed<ChatEnvelope>) => void,
): SocketAction<void> => ({ wss: (rooms) => rooms.onMessage(callback) })

export const onUserCount = (callback: (count: Keyed<number>) => void): SocketAction<void> => ({
  wss: (rooms) => rooms.onUserCount(callback),
})

/** Resolves when the message has arrived in the room. */
export const sendRoomMessage = (message: ChatEnvelope): SocketAction<Promise<void>> => ({
  wss: (rooms) => rooms.sendMessage(message),
})
