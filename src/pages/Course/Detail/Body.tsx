import { useState } from 'react'
import { AppLaunchSlot } from '@/components/AppLaunchSlot'
import { PagedList } from '@/components/PagedList'
import { wholeList } from '@/components/PagedList/wholeList'
import { SendBar } from '@/components/SendBar'
import { SendField } from '@/components/SendField'
import { CoupeTabs } from '@/components/Tabs'
import type { OpenedCourse } from '@/routes/routes'
import type { Course } from '@/services/course/types'
import { useSelector } from '@/store'
import { Banners } from './Banners'
import { BottomButton } from './BottomButton'
import { CommentRow } from './CommentRow'
import { CourseExchange } from './CourseExchange'
import { CourseInfo, Statistics } from './CourseInfo'
import { CourseIntroduce } from './CourseIntroduce'
import { LessonRow } from './LessonRow'
import { useComments } from './useComments'
import type { CourseRecords } from './useCourse'
import { useExchange } from './useExchange'
import type { LessonPlayer } from './useLessonPlayer'
import { useOpenLesson } from './useOpenLesson'
import { useShare } from './useShare'

type BodyProps = {
  opened: OpenedCourse
  records: CourseRecords
  course: Course
  player: LessonPlayer
}

/** Everything below the player. It is one list, and the chosen tab decides which rows it has. */
export function Body({ opened, records, course, player }: BodyProps) {
  const { id } = opened
  const { lessons, credits } = records
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const [tab, setTab] = useState<Tab>('catalogue')
  const comments = useComments(id)
  const exchanging = useExchange(id, records)
  const share = useShare(id, records.course.record)
  const { open, openingId } = useOpenLesson({
    opened,
    course,
    onPlay: player.play,
    onSubscribed: () => records.course.change({ ...course, isSubscribe: true }),
  })

  const loadedLessons = lessons.record ?? []
  const frame = {
    ListHeaderComponent: (
      <>
        <AppLaunchSlot
          type="Course"
          navParams={['Course', { screen: 'CourseDetail', params: { id } }]}
        />
        <CourseInfo course={course} lessons={loadedLessons} />
        <Banners onShare={share} />
        <CourseExchange count={credits.record ?? 0} />
        <Statistics course={course} lessons={loadedLessons} />
      </>
    ),
    bar: <CoupeTabs tabs={TABS} currentTab={tab} changeTab={setTab} />,
  }
  const introduction = { ...records.course, record: [course] }
  const isEnrolled = course.isFree === 'Y' ? course.isSubscribe : course.isPayed === 'Y'

  return (
    <>
      {tab === 'introduction' ? (
        <PagedList
          {...frame}
          list={wholeList(introduction)}
          renderRow={() => <CourseIntroduce course={course} />}
        />
      ) : tab === 'catalogue' ? (
        <PagedList
          {...frame}
          list={wholeList({ ...lessons, reload: records.course.reload })}
          renderRow={(lesson) => (
            <LessonRow
              lesson={lesson}
              isPlaying={lesson.id === player.playing?.lesson.id}
              isOpening={lesson.id === openingId}
              onPress={() => void open(lesson)}
            />
          )}
        />
      ) : (
        <PagedList
          {...frame}
          list={comments.list}
          renderRow={(comment) => <CommentRow comment={comment} />}
        />
      )}
      {tab !== 'comments' ? (
        <BottomButton {...records} opened={opened} exchanging={exchanging} />
      ) : (
        isSignedIn &&
        isEnrolled && (
          <SendBar>
            <SendField message={comments.ownComment} label="评论" />
          </SendBar>
        )
      )}
    </>
  )
}

const TABS = [
  { label: '介绍', value: 'introduction' },
  { label: '目录', value: 'catalogue' },
  { label: '评论', value: 'comments' },
] as const

type Tab = (typeof TABS)[number]['value']
