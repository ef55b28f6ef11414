import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getAskLeaveDetail } from '@/services/schedule/applications'
import { useDispatch } from '@/store'
import { asDay } from '@/utils/days'
import { FlowDetail } from '../applications/FlowDetail'
import { leaveDays } from '../applications/leaveDays'
import { LoadedSteps } from '../applications/Steps'
import { useRole } from '../applications/useRole'
import { useLeaveTypes } from './useLeaveTypes'

export function AskLeaveDetail({ route }: ScreenProps<ScheduleScreens, 'AskLeaveDetail'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const { record: types, ...typesLoading } = useLeaveTypes()
  const { record: leave, ...loading } = useRecord(
    id,
    () => dispatch(getAskLeaveDetail({ id })),
    '获取失败',
  )
  const { viewer, missing } = useRole(leave?.userName)
  if (!leave) return <Notice {...loading} gone="申请不存在" />

  const type = types?.find(({ id: typeId }) => String(typeId) === String(leave.vacationId))
  const typeName = type?.name ?? leave.vacationName
  const [start, end] = [asDay(leave.startDate), asDay(leave.endDate)]
  return (
    <FlowDetail
      id={leave.id}
      type="ASKLEAVE"
      viewer={viewer}
      missing={typeName || types ? missing : typesLoading}
      reason={leave.reason}
      title={`${leave.userName ?? ''}请假申请`}
      subtitle={`请假日期：${start === end ? start : `${start} 至 ${end}`}`}
      status={leave.adminVerifyStatus}
      detailList={{
        请假类型: typeName,
        开始时间: start,
        结束时间: end,
        请假时长: leaveDays(start, end),
        申请理由: leave.reason,
      }}
    >
      <LoadedSteps businessId={id} type="vacation" />
    </FlowDetail>
  )
}
