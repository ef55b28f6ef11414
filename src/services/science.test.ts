/*
 * Checks which body a news request posts, by running it through `carryOut` without a network, and
 * how `articleContent` splits plain HTML or JSON text into its parts.
 */
import { articleContent, getNoticeList } from './science'
import { carryOut } from './testing'

// An explicit `queryType: undefined` overrides the default "topData" in the spread, so a page of
// news isn't limited to pinned articles.
test.each([
  [
    'that are pinned',
    undefined,
    { pageIndex: 1, pageSize: 3, queryType: 'topData', articalType: 'ssrd' },
  ],
  [
    'of one page',
    { pageIndex: 2, pageSize: 30, queryType: undefined, dataType: 3 } as const,
    { pageIndex: 2, pageSize: 30, dataType: 3, articalType: 'ssrd' },
  ],
])('requests the news %s', async (_, query, data) => {
  const { sent } = await carryOut(getNoticeList(query), {})
  expect(sent).toEqual([['POST', '/healthScience/healthSciences', { data }]])
})

const file = { url: '/a.pdf' }

test.each([
  ['<p>正文</p>', { html: '<p>正文</p>', videoUrl: '', files: [] }],
  [undefined, { html: '', videoUrl: '', files: [] }],
  ['{"richContent":"<p>正文</p>","url":""}', { html: '<p>正文</p>', videoUrl: '', files: [] }],
  [
    '{"richContent":"<p>见附件</p>","url":[null,{"url":"/a.pdf"}]}',
    { html: '<p>见附件</p>', videoUrl: '', files: [file] },
  ],
  [
    '{"richContent":"<p><br></p>","url":[{"url":"/a.pdf"}]}',
    { html: '<p><br></p>', videoUrl: '', files: [file], onlyFile: file },
  ],
])('the parts of the article %s', (content, shown) => {
  // `toEqual` ignores undefined keys, so the rows without `onlyFile` expect it to be unset.
  expect(articleContent({ title: '洗手', content })).toEqual(shown)
})
