import { PagedList } from '@/components/PagedList'
import { usePagedList } from '@/hooks/usePagedList'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getChangeClass } from '@/services/schedule/applications'
import { useDispatch } from '@/store'
import { ApplyBar } from '../applications/ApplyBar'
import { ChangeClassCard } from '../applications/cards'
import { useMissing } from '../useMissing'

/** The user's applications for another shift. */
export function ChangeClass({ route, navigation }: ScreenProps<ScheduleScreens, 'ChangeClass'>) {
  const dispatch = useDispatch()
  useMissing('types')
  const list = usePagedList({}, (query) => dispatch(getChangeClass(query)), { isVolatile: true })
  return (
    <>
      <PagedList list={list} renderRow={(row) => <ChangeClassCard application={row} />} />
      <ApplyBar onPress={() => navigation.navigate('ChangeClassForm', route.params)} />
    </>
  )
}
