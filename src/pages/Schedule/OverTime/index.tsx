/*
 * Shows two tabs of applications, one for extra hours and one for deducted hours, above a bar that
 * opens the form for a new one. Each tab has its own paged list, filtered by type. The route's
 * parameters are handed on unchanged, so a date given to this screen reaches the form.
 */
import { PagedList } from '@/components/PagedList'
import { usePagedList } from '@/hooks/usePagedList'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getOverTimeList } from '@/services/schedule/applications'
import { useDispatch } from '@/store'
import { ApplyBar } from '../applications/ApplyBar'
import { OverTimeCard } from '../applications/cards'
import { ScheduleTabs } from '../components/ScheduleTabs'

/** The user's applications for hours that she has worked more or less than planned. */
export const OverTime = ({ route, navigation }: ScreenProps<ScheduleScreens, 'OverTime'>) => (
  <>
    <ScheduleTabs
      items={[
        { key: '1', label: '加班', children: <OverTimeList type={0} /> },
        { key: '2', label: '扣班', children: <OverTimeList type={1} /> },
      ]}
    />
    <ApplyBar onPress={() => navigation.navigate('OverTimeForm', route.params)} />
  </>
)

function OverTimeList({ type }: { type: number }) {
  const dispatch = useDispatch()
  // The type is part of the query and returns in the `query` argument, so the page request carries
  // the filter along.
  const list = usePagedList({ type }, (query) => dispatch(getOverTimeList(query)), {
    isVolatile: true,
  })
  return <PagedList list={list} renderRow={(row) => <OverTimeCard application={row} />} />
}
