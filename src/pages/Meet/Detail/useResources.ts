import { useRecord } from '@/hooks/useRecord'
import { getMeetDetailList } from '@/services/meet/meeting'
import { useDispatch, useSelector } from '@/store'

/** The menu of a meeting, as the organiser has set it up. */
export function useResources(meetId: string) {
  const dispatch = useDispatch()
  const { record: resources, ...loading } = useRecord(
    meetId,
    () => dispatch(getMeetDetailList(meetId)),
    '会议资源加载失败',
  )
  return { resources, ...loading }
}

/** The value of `sysStatus` in which the themed layouts show no hotels. */
const NO_HOTELS = 1

/** The menu for the themed layouts. */
export function useColumns(meetId: string) {
  const { resources, ...loading } = useResources(meetId)
  const hidesHotels = useSelector(({ home }) => home.sysStatus === NO_HOTELS)
  const columns = resources?.filter(({ columnId }) => !hidesHotels || columnId !== 'reservation')
  return { columns, ...loading }
}
