import type { BotInfo, ChatV3Message, CreateChatData, CreateChatReq } from '@coze/api'
import { json, Router } from 'express'
import { type BotReply, replyTo, suggestedQuestions } from './data/botAnswers'
import { newId } from './users'

type Chat = { id: string; conversation_id: string; bot_id: string; reply: BotReply; since: number }

/**
 * By chat id. `conversation_id` is only passed back to the client, so two questions of one
 * conversation are two unrelated entries.
 */
const chats = new Map<string, Chat>()

/** Imitates the service behind the assistant, with the API that the package `@coze/api` calls. */
export const bot = Router()
  .use(json())
  .post('/v3/chat', ({ body }, response) => {
    const { bot_id, additional_messages: messages = [] }: CreateChatReq = body
    // Only the last message counts. Without messages the question becomes the text "undefined",
    // which matches no prepared pattern and so gets the general answer.
    const reply = replyTo(String(messages.at(-1)?.content))
    const chat = { id: newId(), conversation_id: newId(), bot_id, reply, since: Date.now() }
    chats.set(chat.id, chat)
    response.json({ code: 0, msg: '', data: stateOf(chat) })
  })
  .post('/v3/chat/retrieve', ({ query }, response) => {
    const chat = chats.get(String(query.chat_id))
    response.json(chat ? { code: 0, msg: '', data: stateOf(chat) } : unknownChat)
  })
  .get('/v3/chat/message/list', ({ query }, response) => {
    const chat = chats.get(String(query.chat_id))
    response.json(chat ? { code: 0, msg: '', data: messagesOf(chat) } : unknownChat)
  })
  .get('/v1/bots/:id', ({ params }, response) => {
    const data: Partial<BotInfo> = {
      bot_id: params.id,
      name: 'Tovi',
      onboarding_info: {
        prologue: '您好！我是 Tovi，您的护理科研助手。选题、文献、统计方面的问题都可以问我。',
        suggested_questions: suggestedQuestions,
      },
    }
    response.json({ code: 0, msg: '', data })
  })

/**
 * The handlers above may use this constant because they run only after the module has loaded. It
 * is sent with HTTP status 200, so the client has to look at `code`.
 */
const unknownChat = { code: 4000, msg: 'The chat does not exist.' }

function stateOf({ reply, since, ...chat }: Chat) {
  // The state is worked out anew on every request, without a timer. With `after: 3000`, a chat is
  // in progress 2999 ms after it was created and done at 3000 ms.
  const isDone = Date.now() - since >= reply.after
  const status = isDone ? (reply.text ? 'completed' : 'failed') : 'in_progress'
  // `reply` and `since` were taken out of the chat above, so the client doesn't see the answer in
  // the state.
  return { ...chat, status } as CreateChatData
}

function messagesOf({ id, conversation_id, bot_id, reply }: Chat) {
  const message = { conversation_id, bot_id, chat_id: id, role: 'assistant', content_type: 'text' }
  // The content of the verbose message is itself JSON, so it is a string within the JSON of the
  // response.
  const endMark = JSON.stringify({ msg_type: 'generate_answer_finish' })
  return [
    { ...message, id: newId(), type: 'answer', content: reply.text ?? '' },
    { ...message, id: newId(), type: 'verbose', content: endMark },
  ] as ChatV3Message[]
}
