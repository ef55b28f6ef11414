import { type ComponentProps, useEffect } from 'react'
import type { CourseListItem } from '@/services/course/types'
import { eventBus } from '@/utils/eventBus'
import { PagedList } from '../PagedList'
import { CourseLongCard } from './CourseLongCard'

type CourseCardListProps = Omit<ComponentProps<typeof PagedList<CourseListItem>>, 'renderRow'> & {
  /** The meeting that the courses belong to. */
  meetId?: string
}

/** The user's courses, with her progress. They reload when she has finished a lesson. */
export function CourseCardList({ list, meetId, ...props }: CourseCardListProps) {
  const { refresh } = list
  useEffect(() => eventBus.on('@study-recorded', () => void refresh()), [refresh])
  return (
    <PagedList
      {...props}
      list={list}
      renderRow={(course) => <CourseLongCard course={course} meetId={meetId} />}
    />
  )
}
