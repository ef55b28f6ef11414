import { useState } from 'react'
import { HomeListTitle } from '@/components/HomeListTitle'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { Tabs } from '@/components/Tabs'
import { usePagedList } from '@/hooks/usePagedList'
import { useRecord } from '@/hooks/useRecord'
import { useTab } from '@/hooks/useTab'
import { getBranchList, getTaskList } from '@/services/task'
import { useDispatch } from '@/store'
import { TaskLongCard } from './TaskLongCard'

export function MyTask() {
  const dispatch = useDispatch()
  const [param, setParam] = useState('')
  const { record: branches = [] } = useRecord('branches', () => dispatch(getBranchList()))
  const tabs = [
    { label: '全部', value: '' },
    ...branches.map(({ id, department }) => ({ label: department, value: id })),
  ]
  const [branch, setBranch] = useTab(tabs, '')
  const list = usePagedList({ param, branch }, (query) => dispatch(getTaskList(query)))

  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text ?? '')} />
      <PagedList
        list={list}
        renderRow={(task) => <TaskLongCard task={task} />}
        bar={
          <HomeListTitle long>
            <Tabs tabs={tabs} currentTab={branch} changeTab={setBranch} />
          </HomeListTitle>
        }
      />
    </>
  )
}
