import { useState } from 'react'
import { MeetingCard } from '@/components/Meet/MeetingCard'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { usePagedList } from '@/hooks/usePagedList'
import { getMeetingList } from '@/services/user'
import { useDispatch } from '@/store'

const ALL = 3

/** The meetings that she has registered for. */
export function Mine() {
  const dispatch = useDispatch()
  const [param, setParam] = useState('')
  const list = usePagedList(
    { param },
    (query) => dispatch(getMeetingList({ ...query, dataType: ALL })),
    {
      // She cancels on a meeting's own page.
      isVolatile: true,
    },
  )
  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text ?? '')} />
      <PagedList
        list={list}
        renderRow={(meeting) => <MeetingCard {...meeting} keyword={param} />}
      />
    </>
  )
}
