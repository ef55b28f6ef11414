import { DefaultMeetPage } from './Default'
import { layoutOf } from './layouts'
import { ThemeMeet } from './ThemeMeet'

test('the apps show a meeting with a web-only layout in the default or the themed one', () => {
  const id = '0e507d2113d54f7bac1cc421a7c26557'
  expect(layoutOf(id).Page).toBe(DefaultMeetPage)
  expect(layoutOf(id, { pageConfig: { isDefaultTheme: '否' } }).Page).toBe(ThemeMeet)
})
