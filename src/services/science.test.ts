import { articleContent, getNoticeList } from './science'
import { carryOut } from './testing'

test.each([
  ['on top', undefined, { pageIndex: 1, pageSize: 3, queryType: 'topData', articalType: 'ssrd' }],
  [
    'of a page',
    { pageIndex: 2, pageSize: 30, queryType: undefined, dataType: 3 } as const,
    { pageIndex: 2, pageSize: 30, dataType: 3, articalType: 'ssrd' },
  ],
])('asks for the news %s', async (_, query, data) => {
  const { sent } = await carryOut(getNoticeList(query), {})
  expect(sent).toEqual([['POST', '/healthScience/healthSciences', { data }]])
})

test.each([
  ['<p>正文</p>', { html: '<p>正文</p>', videoUrl: '', files: [] }],
  [
    '{"richContent":"<p>","url":[{"url":"/a.pdf"}]}',
    { html: '<p>', videoUrl: '', files: [{ url: '/a.pdf' }] },
  ],
  [undefined, { html: '', videoUrl: '', files: [] }],
])('an article of %s', (content, shown) => {
  expect(articleContent({ title: '洗手', content })).toEqual(shown)
})
