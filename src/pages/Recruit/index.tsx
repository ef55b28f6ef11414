/*
 * Registers the recruitment screens with their titles. Each screen's code is imported when it is
 * needed, so opening the list doesn't load the resume forms.
 */
import { featureNavigator } from '@/components/featureNavigator'
import { defaultScreenOptions } from '@/components/Header/screenOptions'
import type { RecruitScreens } from '@/routes/routes'
import { sectionTitles } from './sections'

/** Open positions, and the user's resume. */
export default featureNavigator<RecruitScreens>({
  RecruitList: {
    options: { ...defaultScreenOptions, title: '招聘首页' },
    screen: () => import('./RecruitList'),
  },
  PositionDetail: {
    options: { title: '招聘详情' },
    // Identifies the screen by its position, so that two positions count as two screens and not as
    // one with new params.
    getId: ({ params }) => params.id,
    screen: () => import('./PositionDetail'),
  },
  Resume: { options: { title: '简历' }, screen: () => import('./Resume') },
  PersonInfo: { options: { title: '个人信息' }, screen: () => import('./PersonInfo') },
  RecentView: {
    // A `type` without an entry in `lists` falls back to the general title.
    options: ({ route }) => ({ title: lists[route.params.type] ?? '招聘职位' }),
    screen: () => import('./RecentView'),
  },
  SubmitForm: {
    options: ({ route }) => ({ title: sectionTitles[route.params.type] ?? '简历' }),
    screen: () => import('./SubmitForm'),
  },
})

const lists = { record: '我的投递', collect: '我的收藏', view: '近期浏览' }
