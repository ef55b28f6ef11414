import type { BotInfo } from '@coze/api'

/** An answer as the assistant's screens read it. */
export type BotAnswer = {
  chat: { status: string }
  messages: { role: string; type: string; content: string }[]
}

export type { BotInfo }

type Assistant = typeof import('./botService')

/** The outside service behind the assistant. It is large, so its code comes with the first question. */
export class BotClient {
  requestChat: Assistant['requestChat'] = async (...question) =>
    (await import('./botService')).requestChat(...question)

  getBotInfo: Assistant['getBotInfo'] = async () => (await import('./botService')).getBotInfo()
}
