/*
 * Builds actions that carry a function instead of a running call: the bot is asked only when
 * `aiPromise` is called with it.
 */
import type { CreateChatReq, EnterMessage } from '@coze/api'
import type { BotAnswer, BotInfo } from '@/api/bot'
import type { BotAction } from './request'

export const requestChat = (
  userId: string,
  question: string | EnterMessage,
  extra?: Partial<CreateChatReq>,
): BotAction<BotAnswer> => ({ aiPromise: (bot) => bot.requestChat(userId, question, extra) })

export const getBotInfo = (): BotAction<BotInfo> => ({ aiPromise: (bot) => bot.getBotInfo() })
