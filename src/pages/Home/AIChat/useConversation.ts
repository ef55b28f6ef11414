import { useState } from 'react'
import type { BotAnswer } from '@/api/bot'
import { randomUUID } from '@/platform/uuid'
import { requestChat } from '@/services/ai'
import { useDispatch, useSelector } from '@/store'

/** A question with its answer. */
export type Exchange = {
  id: string
  question: string
  /** Empty as long as there is none. */
  answer: string
  hasFailed: boolean
}

/** The oldest go when there are more. */
const MOST_EXCHANGES = 50

/** Names whoever asks before it is known who she is. */
const RUN_ID = randomUUID()

/** What was asked since the app began; it is kept nowhere else. Each question goes out on its own. */
export function useConversation() {
  const dispatch = useDispatch()
  const userId = useSelector(({ auth }) => auth.userInfo.userId) || RUN_ID
  const [exchanges, setExchanges] = useState<Exchange[]>([])

  const change = (id: string, changes: Partial<Exchange>) =>
    setExchanges((all) => all.map((one) => (one.id === id ? { ...one, ...changes } : one)))

  async function findAnswer(id: string, question: string): Promise<string> {
    const answer = await dispatch(requestChat(userId, question)).then(textOf, () => '')
    change(id, { answer, hasFailed: !answer })
    return answer
  }

  return {
    exchanges,
    /** Resolves with the answer, or with an empty text when there is none. */
    ask(question: string) {
      const id = randomUUID()
      const asked = { id, question, answer: '', hasFailed: false }
      setExchanges((all) => [...all, asked].slice(-MOST_EXCHANGES))
      return findAnswer(id, question)
    },
    askAgain({ id, question }: Exchange) {
      change(id, { hasFailed: false })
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
