import { type BotInfo, CozeAPI, type CreateChatReq, type EnterMessage } from '@coze/api'
import { config } from '@/config'
import { pause } from '@/utils/pause'
import type { BotAnswer } from './bot'

const POLL_INTERVAL = 500
const ANSWER_TIMEOUT = 3 * 60 * 1000
const NETWORK_TIMEOUT = 30 * 1000
const UNDER_WAY = ['created', 'in_progress']

const { chat: chats, bots } = new CozeAPI({
  baseURL: config.bot.api,
  // The web build has no token: a relay on the server adds it to each request.
  token: config.bot.token ?? '',
  // The package refuses a token in browsers. It can't tell the phone apps from a browser.
  allowPersonalAccessTokenInBrowser: true,
  axiosOptions: { timeout: NETWORK_TIMEOUT },
})

/** Sends a question and waits for the complete answer. Each question starts a new conversation. */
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
  const deadline = Date.now() + ANSWER_TIMEOUT
  while (UNDER_WAY.includes(chat.status)) {
    if (Date.now() > deadline) throw { msg: '请求数据超时，请刷新页面重试' }
    await pause(POLL_INTERVAL)
    const { conversation_id, id } = chat
    chat = await retry(() => chats.retrieve(conversation_id, id))
  }
  const messages = await retry(() => chats.messages.list(chat.conversation_id, chat.id))
  return { chat, messages }
}

export const getBotInfo = (): Promise<BotInfo> =>
  bots.retrieveNew(config.bot.id, { is_published: true })

/** The bot works on its answer even while the phone has no network, so the app asks for it again. */
async function retry<Reply>(send: () => Promise<Reply>): Promise<Reply> {
  const deadline = Date.now() + NETWORK_TIMEOUT
  while (true) {
    try {
      return await send()
    } catch (failure) {
      if (Date.now() > deadline) throw failure
      await pause(POLL_INTERVAL)
    }
  }
}

const asMessage = (content: string) =>
  ({ role: 'user', type: 'question', content, content_type: 'text' }) as EnterMessage
