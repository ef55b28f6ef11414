import { useState } from 'react'
import type { BotAnswer } from '@/api/bot'
import { randomUUID } from '@/platform/uuid'
import { requestChat } from '@/services/ai'
import { useDispatch, useSelector } from '@/store'

export type Exchange = {
  id: string
  question: string
  /** `answer` and `failure` are undefined until the response arrives. */
  answer?: string
  failure?: string
}

/** The oldest exchanges are removed if there are more. */
const MAX_EXCHANGES = 50

/** Identifies the user to the assistant as long as her user id is unknown. */
const TEMPORARY_USER_ID = randomUUID()

/** The conversation isn't stored anywhere. Each question is sent without the earlier ones. */
export function useConversation() {
  const dispatch = useDispatch()
  const userId = useSelector(({ auth }) => auth.userInfo.userId) || TEMPORARY_USER_ID
  const [exchanges, setExchanges] = useState<Exchange[]>([])

  const change = (id: string, changes: Partial<Exchange>) =>
    setExchanges((all) => all.map((one) => (one.id === id ? { ...one, ...changes } : one)))

  async function findAnswer(id: string, question: string): Promise<string> {
    let answer = ''
    let failure = '没有得到回答'
    try {
      answer = textOf(await dispatch(requestChat(userId, question)))
    } catch {
      failure = '连接失败，没有得到回答'
    }
    change(id, answer ? { answer } : { failure })
    return answer
  }

  return {
    exchanges,
    /** Resolves with the answer, or with an empty text when there is none. */
    ask(question: string) {
      const id = randomUUID()
      setExchanges((all) => [...all, { id, question }].slice(-MAX_EXCHANGES))
      return findAnswer(id, question)
    },
    askAgain({ id, question }: Exchange) {
      change(id, { failure: undefined })
      findAnswer(id, question)
    },
    clear: () => setExchanges([]),
  }
}

const textOf = ({ chat, messages }: BotAnswer) =>
  chat.status === 'completed'
    ? messages
        .filter(({ role, type }) => role === 'assistant' && type === 'answer')
        .map(({ content }) => content)
        .join('\n\n')
        .trim()
    : ''
