import { useState } from 'react'
import { CourseCardList } from '@/components/Course/CourseCardList'
import { SearchTabs } from '@/components/Search/SearchTabs'
import { usePagedList } from '@/hooks/usePagedList'
import { useRecord } from '@/hooks/useRecord'
import { useTab } from '@/hooks/useTab'
import type { ScreenProps, TaskScreens } from '@/routes/routes'
import { getCourseList, getCourseTaskInfo } from '@/services/task'
import { useDispatch } from '@/store'
import { TaskDetailHeader } from './TaskDetailHeader'

export function TaskDetail({ route }: ScreenProps<TaskScreens, 'TaskDetail'>) {
  const { targetId } = route.params
  const dispatch = useDispatch()
  const [isFinish, setFinish] = useTab(TABS, '')
  /** Undefined while the search is closed. */
  const [keyword, setKeyword] = useState<string>()
  const { record: taskInfo, ...loading } = useRecord(
    targetId,
    () => dispatch(getCourseTaskInfo({ targetId })),
    '任务加载失败',
  )
  const list = usePagedList({ targetId, isFinish, param: keyword ?? '' }, (query) =>
    dispatch(getCourseList(query)),
  )

  return (
    <CourseCardList
      list={list}
      ListHeaderComponent={<TaskDetailHeader taskInfo={taskInfo} {...loading} />}
      bar={
        <SearchTabs
          placeholder="搜索课程"
          keyword={keyword}
          onSearch={setKeyword}
          tabs={TABS}
          currentTab={isFinish}
          changeTab={setFinish}
        />
      }
    />
  )
}

const TABS = [
  { label: '全部', value: '' },
  { label: '待学习', value: 'W' },
  { label: '已完成', value: 'Y' },
] as const
