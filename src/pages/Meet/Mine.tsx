import { useState } from 'react'
import { MeetingCard } from '@/components/Meet/MeetingCard'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { usePagedList } from '@/hooks/usePagedList'
import { getMeetingList } from '@/services/user'
import { useDispatch } from '@/store'

const ALL = 3

/** The meetings that the user has registered for. */
export function Mine() {
  const dispatch = useDispatch()
  const [param, setParam] = useState('')
  const list = usePagedList(
    { param },
    (query) => dispatch(getMeetingList({ ...query, dataType: ALL })),
    {
      // The user can cancel a registration on the meeting's page, and then come back.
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
