/*
 * Turns four kinds of applications into the same card. Each component spreads its application into
 * `ApplicationCard`, which takes the application time from there, and sets the title, rows, status
 * and press handler after the spread so that they win over fields of the same name. A press opens
 * the detail page of that kind with the id.
 */
import { useNavigation } from '@/hooks/useNavigation'
import type {
  ChangeApplication,
  LeaveApplication,
  OvertimeApplication,
  SwapApplication,
} from '@/services/schedule/applications'
import { asDay, withHyphens } from '@/utils/days'
import { useTypeName } from '../useTypeName'
import { ApplicationCard } from './ApplicationCard'
import { leaveDays } from './leaveDays'

type CardProps<Application> = { application: Application }

/**
 * The ids cross over: the requested shift is read from `targetTypeId` and the one offered in
 * exchange from `applicantTypeId`. `transferQueryType` isn't shown, only passed on to the detail
 * page.
 */
export function ShiftScheduleCard({
  application,
}: CardProps<SwapApplication & { transferQueryType?: number }>) {
  const { id, transferQueryType, applicantTypeId, targetTypeId } = application
  const { navigate } = useNavigation()
  const typeName = useTypeName()
  return (
    <ApplicationCard
      {...application}
      title="调班申请"
      rows={{
        调班日期: withHyphens(application.date),
        申请人: application.applicantUserName,
        申请班种: typeName(targetTypeId),
        调换对象: application.targetUserName,
        调换班种: typeName(applicantTypeId),
      }}
      status={application.adminVerifyStatus}
      onPress={() =>
        navigate('Schedule', { screen: 'ShiftScheduleDetail', params: { id, transferQueryType } })
      }
    />
  )
}

/**
 * Type 0 is shown as 加班 and whatever else as 扣班. The status is read from `verifyStatus`, whereas
 * the other three cards use `adminVerifyStatus`.
 */
export function OverTimeCard({ application }: CardProps<OvertimeApplication>) {
  const { id, userName, type, date, overtime } = application
  const { navigate } = useNavigation()
  return (
    <ApplicationCard
      {...application}
      title="加扣班申请"
      rows={{
        申请人: userName,
        申请类型: type === 0 ? '加班' : '扣班',
        日期: asDay(date),
        时长: `${overtime}小时`,
      }}
      status={application.verifyStatus}
      onPress={() => navigate('Schedule', { screen: 'OverTimeDetail', params: { id } })}
    />
  )
}

/**
 * Both ends of the leave count: from the 3rd to the 5th there are 2 days between, plus 1, so the
 * card says 3天.
 */
export function AskLeaveCard({ application }: CardProps<LeaveApplication>) {
  const { id, userName, vacationName, startDate, endDate } = application
  const { navigate } = useNavigation()
  return (
    <ApplicationCard
      {...application}
      title="请假申请"
      rows={{
        申请人: userName,
        请假类型: vacationName,
        开始时间: asDay(startDate),
        结束时间: asDay(endDate),
        请假时长: leaveDays(startDate, endDate),
      }}
      status={application.adminVerifyStatus}
      onPress={() => navigate('Schedule', { screen: 'AskLeaveDetail', params: { id } })}
    />
  )
}

/**
 * A shift whose name isn't found reads 未知 here, while the swap card passes the missing name on.
 */
export function ChangeClassCard({ application }: CardProps<ChangeApplication>) {
  const { id, userName, date, oldTypeId, newTypeId } = application
  const { navigate } = useNavigation()
  const typeName = useTypeName()
  return (
    <ApplicationCard
      {...application}
      title="改班申请"
      rows={{
        申请人: userName,
        改班日期: withHyphens(date),
        原班种: typeName(oldTypeId) ?? '未知',
        新班种: typeName(newTypeId) ?? '未知',
      }}
      status={application.adminVerifyStatus}
      onPress={() => navigate('Schedule', { screen: 'ChangeClassDetail', params: { id } })}
    />
  )
}
