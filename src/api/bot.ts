import type { BotInfo } from '@coze/api'

/** The part of an answer that the assistant's screens use. */
export type BotAnswer = {
  chat: { status: string }
  messages: { role: string; type: string; content: string }[]
}

export type { BotInfo }

type Assistant = typeof import('./botService')

/** Calls the AI assistant's external service. `botService` is large, so the first call loads it. */
export class BotClient {
  requestChat: Assistant['requestChat'] = async (...question) =>
    (await import('./botService')).requestChat(...question)

  getBotInfo: Assistant['getBotInfo'] = async () => (await import('./botService')).getBotInfo()
}
