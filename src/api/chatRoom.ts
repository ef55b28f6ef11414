import { config } from '@/config'
import { alertUser } from '@/platform/alert'
import { decodeText } from '@/utils/decodeText'
import { refusal } from './failure'

/** One chat message as the server sends it. `n`, `c` and `d` are URI-encoded. */
export type ChatEnvelope = {
  /** The sender's name. */
  n: string
  /** The sender's user id; visitors have none. */
  u?: string
  /** The text. */
  c: string
  /** The time of sending, "HH:mm:ss". */
  d: string
  /** The URL of the sender's picture. */
  i?: string
}

/**
 * Something that arrived in a chat room, under a key that names the room: the user id followed by the room id.
 */
export type Keyed<Payload> = Record<string, Payload>

type Socket = SocketIOClient.Socket

/** Connects to the chat room of a webcast. Joining another room leaves the first one. */
export class SocketClient {
  private connection?: Promise<Socket | undefined>
  private userId = ''
  private roomId = ''

  /** Returns a function that leaves this room, but not one that was joined later. */
  joinRoom(roomId: string, userId: string): () => void {
    const leave = (room = this.connection) => room?.then((socket) => socket?.close())
    leave()
    this.userId = userId
    this.roomId = roomId
    const connection = connect(roomId, userId)
    this.connection = connection
    return () => {
      leave(connection)
      if (this.connection === connection) this.connection = undefined
    }
  }

  /** Resolves when the message has arrived in the room. */
  async sendMessage(message: ChatEnvelope): Promise<void> {
    const socket = await this.connection
    if (!socket?.connected) throw refusal('正在连接聊天室，请稍后再发')
    socket.emit('message', JSON.stringify(message))
    await waitForArrival(socket, message)
  }

  /** Called each time the room is connected, also after a lost connection. */
  onConnect(callback: () => void): void {
    this.listen('connect', callback)
  }

  onMessage(callback: (message: Keyed<ChatEnvelope>) => void): void {
    this.listen<ChatEnvelope>('message', (message) => {
      if (this.userId && this.roomId) callback({ [this.userId + this.roomId]: message })
    })
  }

  onUserCount(callback: (count: Keyed<number>) => void): void {
    this.listen<number>('onlineNum', (count) => {
      if (this.userId && this.roomId) callback({ [this.userId + this.roomId]: count })
    })
  }

  onAdminMessage(callback: (notice: unknown) => void): void {
    this.listen('notify', callback)
  }

  private listen<Payload>(event: string, listener: (payload: Payload) => void): void {
    this.connection?.then((socket) => socket?.on(event, listener))
  }
}

/**
 * Resolves when the room has sent a message back, as it does to everybody in it. A connection that is already
 * lost may look alive for half a minute.
 */
function waitForArrival(socket: Socket, sent: ChatEnvelope) {
  return new Promise<void>((resolve, reject) => {
    const timer = setTimeout(finish, 10_000)
    // Also ends the wait when the user leaves the room.
    socket.on('message', check).on('disconnect', finish)

    function check(message: ChatEnvelope) {
      // The room may have changed the text. On a lost connection, no message arrives at all.
      if (decodeText(message.n) !== decodeText(sent.n)) return
      resolve()
      finish()
    }
    function finish() {
      clearTimeout(timer)
      socket.off('message', check).off('disconnect', finish)
      // Does nothing if the message has arrived.
      reject({ msg: '聊天室没有回应，消息可能没有发出' })
    }
  })
}

async function connect(roomId: string, userId: string): Promise<Socket | undefined> {
  try {
    const { default: io } = await import('socket.io-client')
    return io(config.wss, {
      path: '/socket.io/chatRoom',
      transports: ['websocket', 'polling'],
      query: { userId, roomId },
      forceNew: true,
      // A restart of the server disconnects thousands of users at once, so they reconnect at random times.
      reconnectionDelay: 5000,
      reconnectionDelayMax: 60_000,
      randomizationFactor: 1,
    })
  } catch (error) {
    alertUser(error instanceof Error ? error.message : String(error))
  }
}
