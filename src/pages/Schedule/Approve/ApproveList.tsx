import { useState } from 'react'
import { View } from 'react-native'
import { HomeListTitle } from '@/components/HomeListTitle'
import { IconButton } from '@/components/IconButton'
import { PagedList } from '@/components/PagedList'
import { MeetingSearchInput } from '@/components/Search/MeetingSearchInput'
import { Tabs } from '@/components/Tabs'
import { usePagedList } from '@/hooks/usePagedList'
import { type ApprovalRow, getApprovalList } from '@/services/schedule/applications'
import { useDispatch } from '@/store'
import {
  AskLeaveCard,
  ChangeClassCard,
  OverTimeCard,
  ShiftScheduleCard,
} from '../applications/cards'
import { useMissing } from '../useMissing'

/** Applications of one kind; a search goes through all kinds. */
export function ApproveList({ approvalStatus }: { approvalStatus: 'Y' | 'N' }) {
  const dispatch = useDispatch()
  useMissing('types')
  const [kind, setKind] = useState<Kind>('')
  /** Undefined while the search is closed. */
  const [keyword, setKeyword] = useState<string>()
  const list = usePagedList(
    { approvalStatus, dataType: keyword ? ('' as const) : kind, param: keyword ?? '' },
    (query) => dispatch(getApprovalList(query)),
    { keyOf: ({ id, dataType }) => `${id}${dataType}`, isVolatile: true },
  )
  return (
    <PagedList
      list={list}
      renderRow={(row) => <ApprovalCard row={row} />}
      bar={
        <View>
          <HomeListTitle
            long
            button={
              <IconButton icon="search" label="搜索申请" size={20} onPress={() => setKeyword('')} />
            }
          >
            <Tabs tabs={KINDS} currentTab={kind} changeTab={setKind} />
          </HomeListTitle>
          <MeetingSearchInput
            active={keyword !== undefined}
            placeholder="请输入"
            onSubmitEditing={({ nativeEvent }) => setKeyword(nativeEvent.text ?? '')}
            onCancelPress={() => setKeyword(undefined)}
          />
        </View>
      }
    />
  )
}

type Kind = ApprovalRow['dataType'] | ''

const KINDS: { label: string; value: Kind }[] = [
  { label: '全部', value: '' },
  { label: '调班申请', value: 'transfer' },
  { label: '请假申请', value: 'vacation' },
  { label: '加扣班申请', value: 'overtime' },
  { label: '改班申请', value: 'change' },
]

function ApprovalCard({ row }: { row: ApprovalRow }) {
  if (row.dataType === 'transfer') return <ShiftScheduleCard application={row} />
  if (row.dataType === 'vacation') return <AskLeaveCard application={row} />
  if (row.dataType === 'overtime') return <OverTimeCard application={row} />
  return <ChangeClassCard application={row} />
}
