import { type ChatMessage, joinMessages, receivedMessage } from './messages'

/** Reads a line such as "林：好": the sender, and her message. */
const toMessage = (line: string): ChatMessage => {
  const [userName = '', userMessage = ''] = line.split('：')
  return { id: Math.random().toString(), userName, userMessage }
}
const list = (lines: string) => lines.split(' ').filter(Boolean).map(toMessage)
const read = (messages: ChatMessage[]) =>
  messages.map(({ userName, userMessage }) => `${userName}：${userMessage}`).join(' ')

test.each([
  ['', '林：好', '林：好'],
  ['林：早 陈：好', '', '林：早 陈：好'],
  ['林：早 陈：好', '周：在', '林：早 陈：好 周：在'],
  ['林：早 陈：好', '陈：好 周：在', '林：早 陈：好 周：在'],
  ['陈：好 周：在', '林：早 陈：好 周：在 林：问', '林：早 陈：好 周：在 林：问'],
  ['林：早 林：早', '林：早 陈：好', '林：早 林：早 陈：好'],
])('the history “%s” and the received messages “%s” become one list', (history, received, all) => {
  expect(read(joinMessages(list(history), list(received)))).toBe(all)
})

test('a text that is not URL-encoded is shown unchanged', () => {
  const message = receivedMessage({ n: '%E6%9E%97', c: '涨幅 50%', d: '', u: 'U1' })
  expect(message).toMatchObject({ userName: '林', userMessage: '涨幅 50%', uId: 'U1' })
})
