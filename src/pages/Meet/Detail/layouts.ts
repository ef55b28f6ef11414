import type { ComponentType } from 'react'
import { Platform } from 'react-native'
import { JoinBar } from '@/components/Meet/JoinBar'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import type { MeetThemeForm } from '@/services/meet/types'
import { DefaultMeetPage } from './Default'
import { RedThemeMeetPage } from './Red'
import { ThemeMeet } from './ThemeMeet'
import { ThemeJoinBar } from './ThemeMeet/JoinBar'
import { ThemeMeetSD } from './ThemeMeetSD'

type Layout = {
  Page: ComponentType<MeetJoinState & { theme?: MeetThemeForm }>
  /** Below the page. */
  Bar?: ComponentType<MeetJoinState>
}

const standard: Layout = { Page: DefaultMeetPage, Bar: JoinBar }
const themed: Layout = { Page: ThemeMeet, Bar: ThemeJoinBar }
const red: Layout = { Page: RedThemeMeetPage }
const template: Layout = { Page: ThemeMeetSD }

/** The layouts of old meetings, from before the organisers could choose one. */
const fixedLayouts: Record<string, Layout | undefined> = {
  abd54a812bb94d20bd090f4952d5ef6c: themed,
  d9346e1a913a47fa8706c5cb668f0745: red,
  ...(Platform.OS === 'web' && {
    '0e507d2113d54f7bac1cc421a7c26557': template,
    '0df0897d32ee4ad2a29fea13dc2c8dbb': template,
  }),
}

export const layoutOf = (id: string, theme?: MeetThemeForm): Layout =>
  fixedLayouts[id] ?? (theme?.pageConfig?.isDefaultTheme === '否' ? themed : standard)
