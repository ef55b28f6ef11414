/*
 * Tests the cleaning of HTML in two steps: a table of single elements for `cleanElement`, then a
 * whole text rendered by `SafeHtml`, which shows that the cleaning is really applied.
 */
import { fireEvent, render, screen } from '@testing-library/react-native'
import { config } from '@/config'
import { openLink } from '@/routes/links'
import { SafeHtml } from '.'
import { cleanElement } from './cleanElement'

// Lets the last test see which address was opened, without leaving the page.
jest.mock('@/routes/links', () => ({ openLink: jest.fn() }))

/**
 * The result for an element that loses its name and attributes but keeps its content.
 */
const nothing = { name: 'span', attributes: {} }

// Each row has a name, its attributes and the result, where undefined means that the content goes
// as well. The name `constructor` is there because a lookup in a plain object would find it. Of
// the four styles in one row, only `color:red` stays: the second color has a colon in its value.
test.each([
  ['script', { src: 'https://evil.example/a.js' }, undefined],
  ['iframe', { src: 'https://evil.example' }, undefined],
  ['svg', { onload: 'run()' }, undefined],
  ['style', {}, undefined],
  ['form', { action: 'https://evil.example' }, nothing],
  ['constructor', { constructor: 'run()' }, nothing],
  ['a', { href: 'javascript:run()' }, nothing],
  ['a', { href: ' java\nscript:run()' }, nothing],
  ['a', { href: 'data:text/html,<script>run()</script>' }, nothing],
  ['a', { href: 'weixin://pay' }, nothing],
  ['a', { href: '#part' }, nothing],
  ['p', { onclick: 'run()', id: 'config', class: 'a' }, { name: 'p', attributes: {} }],
  ['img', { src: 'blob:x', onerror: 'run()' }, { name: 'img', attributes: {} }],
  [
    'p',
    { style: 'position:fixed;color:red;background:url(https://evil.example);color:url(a:b)' },
    { name: 'p', attributes: { style: 'color:red' } },
  ],
  ['a', { href: 'tel:010-1' }, { name: 'a', attributes: { href: 'tel:010-1' } }],
  ['img', { src: '/a.png' }, { name: 'img', attributes: { src: `${config.domain}/a.png` } }],
  [
    'img',
    { src: 'data:image/png;base64,AA' },
    { name: 'img', attributes: { src: 'data:image/png;base64,AA' } },
  ],
  ['font', { color: 'red' }, { name: 'span', attributes: { style: 'color:red' } }],
  [
    'td',
    { colspan: '2', align: 'center' },
    { name: 'td', attributes: { colspan: '2', style: 'text-align:center' } },
  ],
])('<%s %j> becomes %j', (name, attributes, clean) => {
  expect(cleanElement(name, attributes)).toEqual(clean)
})

// The library takes long to load.
beforeAll(() => import('./NativeHtml'))

test('shows the text without the script, and opens links with `openLink`', async () => {
  render(<SafeHtml html='<p>通知<script>run()</script></p><a href="https://a.example/">详情</a>' />)
  // Waiting for the text comes first. On a screen that is still empty, the check for the missing
  // script would pass without proving anything.
  expect(await screen.findByText('通知')).toBeTruthy()
  expect(screen.queryByText(/run/)).toBeNull()
  fireEvent.press(screen.getByText('详情'))
  expect(openLink).toHaveBeenCalledWith('https://a.example/')
})
