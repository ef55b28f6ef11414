import { config } from '@/config'
import { alertUser } from '@/platform/alert'

/** One chat message as the server relays it. `n`, `c` and `d` travel URI-encoded. */
export type ChatEnvelope = {
  /** The sender's name. */
  n: string
  /** The sender's user id. */
  u: string
  /** The text. */
  c: string
  /** The time of sending, "HH:mm:ss". */
  d: string
  /** The address of the sender's picture. */
  i?: string
}

/**
 * What a room delivers, under the user id followed by the room id that it is meant for. A listener
 * of an earlier room looks for its own key and so ignores what belongs to the next one.
 */
export type Keyed<Payload> = Record<string, Payload>

type Socket = SocketIOClient.Socket

/** The chat room of a webcast. One room at a time: joining another one leaves the first. */
export class SocketClient {
  private connection?: Promise<Socket | undefined>
  private userId = ''
  private roomId = ''

  joinRoom(roomId: string, userId: string): void {
    const previous = this.connection
    previous?.then((socket) => socket?.close())
    this.userId = userId
    this.roomId = roomId
    this.connection = connect(roomId, userId)
  }

  sendMessage(text: string): void {
    this.connection?.then((socket) => socket?.emit('message', text))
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

async function connect(roomId: string, userId: string): Promise<Socket | undefined> {
  try {
    const { default: io } = await import('socket.io-client')
    return io(config.wss, {
      path: '/socket.io/chatRoom',
      transports: ['websocket', 'polling'],
      query: { userId, roomId },
      forceNew: true,
    })
  } catch (error) {
    alertUser(error instanceof Error ? error.message : String(error))
  }
}
