/*
 * Checks how texts are translated and how a language name becomes the current locale and the
 * stored one. The locale is shared by the whole module and outlives a test, so each test sets the
 * language that it starts from.
 */
import { act, renderHook } from '@testing-library/react-native'
import { Storage } from '@/platform/storage'
import { I18N, lang, useLang } from '.'

test.each([
  ['天', {}, '天', 'D'],
  ['相关会议', {}, '相关会议', '相关会议'],
  ['加载失败。{error}', { error: '网络有误' }, '加载失败。网络有误', 'Failed to load. 网络有误'],
  ['加载失败。{error}', undefined, '加载失败。', 'Failed to load. '],
  ['第{page}页', { page: 0 }, '第0页', '第0页'],
  ['constructor', {}, 'constructor', 'constructor'],
])(
  'a text is shown in Chinese and in English: %s with %j',
  async (text, params, chinese, english) => {
    await I18N.setLanguage('zh')
    expect(lang(text, params)).toBe(chinese)
    await I18N.setLanguage('en')
    expect(lang(text, params)).toBe(english)
  },
)

// For '"EN_us"', the quotes go and "en_us" is split into "en" and "us", so the locale is "en".
// Only the exact name "en" is stored as such.
test.each([
  ['en', 'en', 'en', 'D'],
  ['en-US', 'zh', 'en', 'D'],
  ['"EN_us"', 'zh', 'en', 'D'],
  ['fr', 'zh', 'fr', '天'],
  ['', 'zh', 'zh', '天'],
])('the language %j is stored as %s', async (name, stored, locale, day) => {
  await I18N.setLanguage(name)
  expect([await Storage.get('app-lang'), I18N.locale, lang('天')]).toEqual([stored, locale, day])
})

test('the stored language is used, or Chinese if none is stored', async () => {
  // Differs from both languages expected below, so each `getLanguage` has to switch.
  await I18N.setLanguage('fr')
  await Storage.save('app-lang', 'en')
  expect([await I18N.getLanguage(), I18N.locale]).toEqual(['en', 'en'])
  await Storage.delete('app-lang')
  expect([await I18N.getLanguage(), I18N.locale]).toEqual(['zh', 'zh'])
})

test('a component re-renders when the language changes', async () => {
  await I18N.setLanguage('zh')
  const { result } = renderHook(() => useLang()('天'))
  await act(() => I18N.setLanguage('en'))
  expect(result.current).toBe('D')
})
