import { useState } from 'react'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { usePagedList } from '@/hooks/usePagedList'
import { getPublishedCourseTaskList } from '@/services/task'
import { useDispatch } from '@/store'
import { CourseTaskCard } from './CourseTaskCard'

export function CourseTaskList() {
  const dispatch = useDispatch()
  const [param, setParam] = useState('')
  const list = usePagedList({ param }, (query) => dispatch(getPublishedCourseTaskList(query)))
  return (
    <>
      <WhiteSearchBar
        placeholder="请输入任务名称"
        onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text ?? '')}
      />
      <PagedList list={list} renderRow={(task) => <CourseTaskCard task={task} />} />
    </>
  )
}
