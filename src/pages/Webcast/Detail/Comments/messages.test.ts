import { type ChatMessage, createChat, receivedMessage, storedMessage } from './messages'

jest.mock('@/platform/uuid', () => ({ randomUUID: () => `${Math.random()}` }))

/** Reads lines such as "林：好 陈：早": each is a sender, and her message. */
const list = (lines: string): ChatMessage[] =>
  lines.split(' ').flatMap((line) => {
    const [userName = '', userMessage = ''] = line.split('：')
    return userName ? { id: Math.random().toString(), userName, userMessage } : []
  })
const read = ({ messages }: ReturnType<typeof createChat>) =>
  messages
    .get()
    .map(({ userName, userMessage }) => `${userName}：${userMessage}`)
    .join(' ')

beforeEach(() => jest.useFakeTimers())

test.each([
  { history: '林：早 陈：好', after: '周：在', all: '林：早 陈：好 周：在' },
  { during: '陈：好 周：在', history: '林：早 陈：好', all: '林：早 陈：好 周：在' },
  { history: '林：早 陈：好', after: '陈：好 周：在', all: '林：早 陈：好 周：在' },
  // After a lost connection:
  {
    before: '林：早 陈：问',
    history: '陈：问 周：答',
    after: '陈：谢',
    all: '林：早 陈：问 周：答 陈：谢',
  },
  {
    before: '林：早',
    during: '吴：在',
    history: '周：答 陈：谢',
    all: '林：早 周：答 陈：谢 吴：在',
  },
  { before: '林：1 陈：1', history: '林：1 陈：1 林：1', all: '林：1 陈：1 林：1' },
])('the history joins the messages that arrive live: $all', (messages) => {
  const { before = '', during = '', history, after = '', all } = messages
  const chat = createChat()
  chat.receive(list(before))
  const addHistory = chat.expectHistory()
  chat.receive(list(during))
  addHistory(list(history))
  chat.receive(list(after))
  expect(read(chat)).toBe(all)
})

test('when the history was requested twice, only the second response is added', () => {
  const chat = createChat()
  const [addFirst, addSecond] = [chat.expectHistory(), chat.expectHistory()]
  addFirst(list('林：早 陈：好'))
  addSecond(list('陈：好 周：在'))
  expect(read(chat)).toBe('陈：好 周：在')
})

test('two equal messages have different ids, also after the history was loaded again', () => {
  const chat = createChat()
  const records = ['1', '2'].map((id) => ({ id, userName: '林', msgContent: '签到', fillDate: '' }))
  for (const history of [records.slice(1), records]) {
    chat.expectHistory()(history.map(storedMessage))
  }
  expect(new Set(chat.messages.get().map(({ id }) => id)).size).toBe(2)
})

test('a viewer can say again what she has said before', () => {
  const chat = createChat()
  chat.expectHistory()(list('林：谢谢'))
  jest.advanceTimersByTime(5000)
  chat.receive(list('林：谢谢'))
  expect(read(chat)).toBe('林：谢谢 林：谢谢')
})

test('a text that is not URL-encoded is shown unchanged', () => {
  const message = receivedMessage({ n: '%E6%9E%97', c: '涨幅 50%', d: '', u: 'U1' })
  expect(message).toMatchObject({ userName: '林', userMessage: '涨幅 50%', uId: 'U1' })
})
