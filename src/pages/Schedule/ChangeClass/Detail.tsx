import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getChangeClassDetail } from '@/services/schedule/applications'
import { useDispatch } from '@/store'
import { asDay } from '@/utils/days'
import { FlowDetail } from '../applications/FlowDetail'
import { LoadedSteps } from '../applications/Steps'
import { useRole } from '../applications/useRole'
import { useMissing } from '../useMissing'
import { useTypeName } from '../useTypeName'

export function ChangeClassDetail({ route }: ScreenProps<ScheduleScreens, 'ChangeClassDetail'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const typeName = useTypeName()
  const missingTypes = useMissing('types')
  const { record: change, ...loading } = useRecord(
    id,
    () => dispatch(getChangeClassDetail({ id })),
    '获取失败',
  )
  const { viewer, missing } = useRole(change?.userName)
  if (!change) return <Notice {...loading} gone="申请不存在" />

  const date = asDay(change.date)
  return (
    <FlowDetail
      id={change.id}
      type="CHANGE"
      viewer={viewer}
      missing={missingTypes ?? missing}
      reason={change.reason}
      title={`${change.userName ?? ''}"改班申请"`}
      subtitle={`改班日期：${date}`}
      status={change.adminVerifyStatus}
      detailList={{
        改班日期: date,
        原班种: typeName(change.oldTypeId),
        新班种: typeName(change.newTypeId),
        申请理由: change.reason,
      }}
    >
      <LoadedSteps businessId={id} type="CHANGE" />
    </FlowDetail>
  )
}
