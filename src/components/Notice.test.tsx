import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { expiredLogin, type Failure } from '@/api/failure'
import { badgeText } from './Badge'
import { loginPopup } from './LoginPopup'
import { Notice } from './Notice'

test.each<[string, Failure | undefined, string[]]>([
  ['gone', undefined, ['会议不存在']],
  ['gone, says the server', { code: 1, msg: '记录不存在或已删除' }, ['记录不存在或已删除']],
  ['refused', { code: 1, msg: '服务器繁忙' }, ['服务器繁忙', '重试']],
  ['without a reason', {}, ['加载失败', '重试']],
  ['signed out', expiredLogin(), ['登录后查看', '登录']],
])('shows why a record is missing: %s', async (_, failure, texts) => {
  const reload = jest.fn()
  const askForLogin = jest.spyOn(loginPopup, 'askForLogin').mockReturnValue()
  render(<Notice isLoading={false} failure={failure} reload={reload} gone="会议不存在" />)
  expect(screen.getAllByText(/./).map(({ children }) => children[0])).toEqual(texts)

  const button = screen.queryByRole('button')
  if (button) await act(async () => fireEvent.press(button))
  expect([reload, askForLogin].map(({ mock }) => mock.calls.length)).toEqual([
    Number(texts.includes('重试')),
    Number(texts.includes('登录')),
  ])
})

test('a badge shows 99 at most, and is hidden for 0', () => {
  expect([0, '0', undefined, 1, 99, 100, '120', '题库'].map(badgeText)).toEqual([
    undefined,
    undefined,
    undefined,
    '1',
    '99',
    '99+',
    '99+',
    '题库',
  ])
})
