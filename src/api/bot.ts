import type { BotInfo, CozeAPI, CreateChatReq, EnterMessage } from '@coze/api'
import { config } from '@/config'
import { pause } from '@/utils/pause'

/** An answer as the assistant's screens read it. */
export type BotAnswer = {
  chat: { status: string }
  messages: { role: string; type: string; content: string }[]
}

export type { BotInfo }

const POLL_INTERVAL = 500
const PATIENCE = 3 * 60 * 1000
/** How long the network may say nothing. */
const SILENCE = 30 * 1000
const UNDER_WAY = ['created', 'in_progress']

/** The outside service behind the assistant. Every question starts a conversation of its own. */
export class BotClient {
  private service?: Promise<CozeAPI>

  /** Asks a question, a text or a ready message, and waits until the answer is complete. */
  async requestChat(
    userId: string,
    question: string | EnterMessage,
    extra: Partial<CreateChatReq> = {},
  ): Promise<BotAnswer> {
    const { chat: chats } = await this.connect()
    const message = typeof question === 'string' ? asMessage(question) : question
    let chat = await chats.create({
      bot_id: config.bot.id,
      user_id: userId,
      additional_messages: [message],
      ...extra,
    })
    const deadline = Date.now() + PATIENCE
    while (UNDER_WAY.includes(chat.status)) {
      if (Date.now() > deadline) throw { msg: '请求数据超时，请刷新页面重试' }
      await pause(POLL_INTERVAL)
      const { conversation_id, id } = chat
      chat = await insist(() => chats.retrieve(conversation_id, id))
    }
    const messages = await insist(() => chats.messages.list(chat.conversation_id, chat.id))
    return { chat, messages }
  }

  async getBotInfo(): Promise<BotInfo> {
    const { bots } = await this.connect()
    return bots.retrieveNew(config.bot.id, { is_published: true })
  }

  /** The service's own client is large, so it is loaded with the first question. */
  private connect(): Promise<CozeAPI> {
    this.service ??= import('@coze/api').then(
      ({ CozeAPI }) =>
        new CozeAPI({
          baseURL: config.bot.api,
          // The web build has none: its relay adds the token. The apps are taken for browsers, too.
          token: config.bot.token ?? '',
          allowPersonalAccessTokenInBrowser: true,
          axiosOptions: { timeout: SILENCE },
        }),
    )
    this.service.catch(() => {
      this.service = undefined
    })
    return this.service
  }
}

/** The bot thinks on while a nurse walks through a corner without a network. */
async function insist<Reply>(ask: () => Promise<Reply>): Promise<Reply> {
  const deadline = Date.now() + SILENCE
  while (true) {
    try {
      return await ask()
    } catch (failure) {
      if (Date.now() > deadline) throw failure
      await pause(POLL_INTERVAL)
    }
  }
}

const asMessage = (content: string) =>
  ({ role: 'user', type: 'question', content, content_type: 'text' }) as EnterMessage
