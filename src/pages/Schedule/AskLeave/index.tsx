import { PagedList } from '@/components/PagedList'
import { usePagedList } from '@/hooks/usePagedList'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getAskLeave } from '@/services/schedule/applications'
import { useDispatch } from '@/store'
import { ApplyBar } from '../applications/ApplyBar'
import { AskLeaveCard } from '../applications/cards'

/** The user's applications for leave. */
export function AskLeave({ route, navigation }: ScreenProps<ScheduleScreens, 'AskLeave'>) {
  const dispatch = useDispatch()
  const list = usePagedList(
    { adminVerifyStatus: '' } as const,
    (query) => dispatch(getAskLeave(query)),
    { isVolatile: true },
  )
  return (
    <>
      <PagedList list={list} renderRow={(row) => <AskLeaveCard application={row} />} />
      <ApplyBar onPress={() => navigation.navigate('AskLeaveForm', route.params)} />
    </>
  )
}
