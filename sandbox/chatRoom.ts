/*
 * Runs chat rooms over Socket.IO and keeps their histories in memory. A client names its room in
 * the query of the handshake; its messages are parsed, stored as decoded records and relayed to
 * the room.
 */
import type { Server } from 'node:http'
import dayjs from 'dayjs'
import io from 'socket.io'
import type { ChatEnvelope } from '@/api/chatRoom'
import type { ChatRecord } from '@/services/live/webcasts'
import { decodeText } from '@/utils/decodeText'
import { newId } from './users'

const histories = new Map<string, ChatRecord[]>()

/** The messages in a room, newest first. */
export function historyOf(roomId: string): ChatRecord[] {
  // A new array has to be stored, because callers such as the message handler add to the array
  // they get.
  const history = histories.get(roomId) ?? []
  histories.set(roomId, history)
  return history
}

/** Runs the chat rooms. Each message is sent to everybody in the room, also to the viewer who wrote it. */
export function openChatRooms(server: Server) {
  const rooms = io(server, { path: '/socket.io/chatRoom', serveClient: false })

  rooms.on('connection', (socket) => {
    const roomId = String(socket.handshake.query.roomId)
    // Once the last viewer has left, the adapter has no entry for the room, hence the 0.
    const sendViewerCount = () =>
      rooms.in(roomId).emit('onlineNum', rooms.sockets.adapter.rooms[roomId]?.length ?? 0)

    // Counts only after joining has finished, so that the newcomer is included and gets the number
    // too.
    socket.join(roomId, sendViewerCount)
    socket.on('disconnect', sendViewerCount)
    socket.on('message', (text) => {
      const message = readEnvelope(text)
      if (!message) return
      historyOf(roomId).unshift(asRecord(message))
      // The room gets the envelope as it came, with its texts still encoded; only the record in
      // the history is decoded.
      rooms.in(roomId).emit('message', message)
    })
  })
  return rooms
}

/**
 * Returns undefined for text that isn't JSON and for a message without content, such as {"c":""}.
 * The caller drops both silently.
 */
function readEnvelope(text: unknown): ChatEnvelope | undefined {
  try {
    const message = JSON.parse(String(text))
    return message?.c ? message : undefined
  } catch {}
}

const asRecord = ({ n, u, c, i }: ChatEnvelope): ChatRecord => ({
  id: newId(),
  userId: u,
  userName: decodeText(n),
  headimgurl: i,
  msgContent: decodeText(c),
  fillDate: dayjs().format('YYYY/MM/DD HH:mm:ss'),
})
