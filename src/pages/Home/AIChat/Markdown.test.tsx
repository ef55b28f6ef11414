/*
 * Compares the HTML that `Markdown` builds with the expected string, including the cases where it
 * departs from standard Markdown.
 */
import { render, screen } from '@testing-library/react-native'
import { Text as MockText } from 'react-native'
import { Markdown } from './Markdown'

// Jest moves this call above the imports, and its factory may use outside variables only if their
// names begin with `mock`, hence `MockText`.
jest.mock('@/components/SafeHtml', () => ({
  // Shows the HTML as plain text, so that `getByText` can find it.
  SafeHtml: ({ html }: { html: string }) => <MockText>{html}</MockText>,
}))

test.each([
  ['**目的：**观察', '<p><strong>目的：</strong>观察</p>'],
  ['**P < `0.05`** 时', '<p><strong>P &lt; <code>0.05</code></strong> 时</p>'],
  ['n = 2*3*4，5~10 倍', '<p>n = 2*3*4，5~10 倍</p>'],
  ['# 选题', '<h4>选题</h4>'],
])('shows %s', (text, html) => {
  render(<Markdown text={text} />)
  expect(screen.getByText(html)).toBeTruthy()
})
