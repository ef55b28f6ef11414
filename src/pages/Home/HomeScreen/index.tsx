/*
 * Builds the home screen from sections and loads what they show. Each request has its own record,
 * whose state is spread into the section that displays it, so one section can fail while the
 * others appear. The header stays in place above the scrolled content.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { AppLaunchSlot } from '@/components/AppLaunchSlot'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { getCourseList } from '@/services/course/lists'
import { getHomeContent } from '@/services/home'
import { getMeetList } from '@/services/meet/lists'
import type { DataScope } from '@/services/page'
import { getScienceList } from '@/services/science'
import { useDispatch, useSelector } from '@/store'
import { useUser } from '../useUser'
import { Articles } from './Articles'
import { Banner } from './Banner'
import { Courses } from './Courses'
import { Header } from './Header'
import { Meetings } from './Meetings'
import { Menus } from './Menus'
import { Shortcuts } from './Shortcuts'
import { useUnfinishedExam } from './useUnfinishedExam'

export default function HomeScreen() {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  // The scope of meetings and articles depends on whether the user is signed in.
  const dataType: DataScope = isSignedIn ? 3 : 2
  useLightStatusBar()

  useUser()
  // `Banner` and `Menus` read the content itself from the store. This record only gives them the
  // state of their common request.
  const shared = useRecord('shared', () => dispatch(getHomeContent()))
  useUnfinishedExam()
  // The key changes together with the scope in the request, from 2 to 3 on signing in, so lists of
  // different scopes don't share a key.
  const meetings = useRecord(dataType, () =>
    dispatch(getMeetList({ isBefore: 2, pageIndex: 1, pageSize: 10, dataType, param: '' })),
  )
  const courses = useRecord('top', () => dispatch(getCourseList(TOP_COURSES)))
  const articles = useRecord(dataType, () =>
    dispatch(
      getScienceList({
        pageIndex: 1,
        pageSize: 5,
        onlyTitle: 1,
        articleType: 'jkkp',
        dataType,
        queryType: '',
      }),
    ),
  )

  /** Without a network all requests fail, so one press on any "重试" repeats them all. */
  function reloadMissing() {
    // Records that have arrived are left alone: if only the meetings are missing, only they are
    // requested again.
    for (const { record, reload } of [shared, meetings, courses, articles]) if (!record) reload()
  }

  return (
    <View style={styles.page}>
      <AppLaunchSlot type="Home" navParams={['Home']} />
      <Header />
      <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
        <View style={styles.band} />
        <Banner {...shared} reload={reloadMissing} />
        <Menus {...shared} reload={reloadMissing} />
        <Shortcuts />
        <Meetings {...meetings} reload={reloadMissing} />
        <Courses {...courses} reload={reloadMissing} />
        <Articles {...articles} reload={reloadMissing} />
      </ScrollView>
    </View>
  )
}

/**
 * `as const` keeps literal types such as 'Y' and 3, which would otherwise widen to string and
 * number.
 */
const TOP_COURSES = {
  courseType: '',
  dataType: 3,
  isFree: 3,
  isTop: 'Y',
  orderBy: 'clickCount',
  pageIndex: 1,
  pageSize: 6,
  param: '',
} as const

/**
 * The band ends 1097 - 1000 = 97 below the top of the content. After the padding of 15, it lies
 * behind the first 82 of the banner.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingTop: 15, paddingBottom: 20 },
  /** Continues the header's colour behind the banner, also while the page is pulled down. */
  band: {
    position: 'absolute',
    top: -1000,
    left: 0,
    right: 0,
    height: 1097,
    backgroundColor: theme.primaryColor,
  },
})
