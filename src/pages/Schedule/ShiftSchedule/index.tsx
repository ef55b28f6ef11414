/*
 * Shows two tabs with the same paged list, which differ only in the number sent as
 * `transferQueryType`: 0 for the swaps asked for by the user, 1 for those she received. The bar
 * below opens the form with this page's own route parameters.
 */
import { PagedList } from '@/components/PagedList'
import { usePagedList } from '@/hooks/usePagedList'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getShiftScheduleList } from '@/services/schedule/applications'
import { useDispatch } from '@/store'
import { ApplyBar } from '../applications/ApplyBar'
import { ShiftScheduleCard } from '../applications/cards'
import { ScheduleTabs } from '../components/ScheduleTabs'
import { useMissing } from '../useMissing'

/** The swaps that the user has asked for, and those that colleagues ask her for. */
export const ShiftSchedule = ({
  route,
  navigation,
}: ScreenProps<ScheduleScreens, 'ShiftSchedule'>) => (
  <>
    <ScheduleTabs
      items={[
        { key: '1', label: '我申请的', children: <ApprovalList type={0} /> },
        { key: '2', label: '我收到的', children: <ApprovalList type={1} /> },
      ]}
    />
    <ApplyBar onPress={() => navigation.navigate('ShiftScheduleForm', route.params)} />
  </>
)

/**
 * The rows are given `type` as well, so that a card carries the number of the list it stands in.
 */
function ApprovalList({ type }: { type: number }) {
  const dispatch = useDispatch()
  // The result is dropped on purpose here: the list appears without waiting for the shift types.
  useMissing('types')
  const list = usePagedList(
    { transferQueryType: type },
    (query) => dispatch(getShiftScheduleList(query)),
    { isVolatile: true },
  )
  return (
    <PagedList
      list={list}
      renderRow={(row) => <ShiftScheduleCard application={{ ...row, transferQueryType: type }} />}
    />
  )
}
