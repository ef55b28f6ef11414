import { type BotInfo, CozeAPI, type CreateChatReq, type EnterMessage } from '@coze/api'
import { config } from '@/config'
import { pause } from '@/utils/pause'
import type { BotAnswer } from './bot'

const POLL_INTERVAL = 500
const PATIENCE = 3 * 60 * 1000
/** How long the network may say nothing. */
const SILENCE = 30 * 1000
const UNDER_WAY = ['created', 'in_progress']

const { chat: chats, bots } = new CozeAPI({
  baseURL: config.bot.api,
  // The web build has none: its relay adds the token. The apps are taken for browsers, too.
  token: config.bot.token ?? '',
  allowPersonalAccessTokenInBrowser: true,
  axiosOptions: { timeout: SILENCE },
})

/**
 * Asks a question, a text or a ready message, and waits until the answer is complete. Every question
 * starts a conversation of its own.
 */
export async function requestChat(
  userId: string,
  question: string | EnterMessage,
  extra: Partial<CreateChatReq> = {},
): Promise<BotAnswer> {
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

export const getBotInfo = (): Promise<BotInfo> =>
  bots.retrieveNew(config.bot.id, { is_published: true })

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
