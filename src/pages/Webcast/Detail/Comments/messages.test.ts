import { type ChatMessage, heardMessage, joinMessages } from './messages'

/** "林：好": who says what. */
const say = (line: string): ChatMessage => {
  const [userName = '', userMessage = ''] = line.split('：')
  return { id: Math.random().toString(), userName, userMessage }
}
const list = (lines: string) => lines.split(' ').filter(Boolean).map(say)
const read = (messages: ChatMessage[]) =>
  messages.map(({ userName, userMessage }) => `${userName}：${userMessage}`).join(' ')

test.each([
  ['', '林：好', '林：好'],
  ['林：早 陈：好', '', '林：早 陈：好'],
  ['林：早 陈：好', '周：在', '林：早 陈：好 周：在'],
  ['林：早 陈：好', '陈：好 周：在', '林：早 陈：好 周：在'],
  ['陈：好 周：在', '林：早 陈：好 周：在 林：问', '林：早 陈：好 周：在 林：问'],
  ['林：早 林：早', '林：早 陈：好', '林：早 林：早 陈：好'],
])('the history “%s” and what was heard, “%s”, are one list', (history, heard, all) => {
  expect(read(joinMessages(list(history), list(heard)))).toBe(all)
})

test('a message that was never encoded is shown as it came', () => {
  const message = heardMessage({ n: '%E6%9E%97', c: '涨幅 50%', d: '', u: 'U1' })
  expect(message).toMatchObject({ userName: '林', userMessage: '涨幅 50%', uId: 'U1' })
})
