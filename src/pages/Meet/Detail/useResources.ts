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

const REVIEW = 1

/** The menu for the themed layouts. It has no hotels while the server has closed them. */
export function useColumns(meetId: string) {
  const { resources, ...loading } = useResources(meetId)
  const isClosed = useSelector(({ home }) => home.sysStatus === REVIEW)
  const columns = resources?.filter(({ columnId }) => !isClosed || columnId !== 'reservation')
  return { columns, ...loading }
}
