/*
 * Shows one application for extra or deducted hours, together with its progress. The id from the
 * route loads the record, the applicant's name determines the role passed on to the detail frame,
 * and `stepsOf` turns the record into a timeline. Until a record is there, a notice takes the
 * place of the page.
 */
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getOverTimeInfo, type OvertimeApplication } from '@/services/schedule/applications'
import { useDispatch } from '@/store'
import { asDay } from '@/utils/days'
import { FlowDetail } from '../applications/FlowDetail'
import type { Step } from '../applications/flow'
import { Steps } from '../applications/Steps'
import { useRole } from '../applications/useRole'

export function OverTimeDetail({ route }: ScreenProps<ScheduleScreens, 'OverTimeDetail'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const { record, ...loading } = useRecord(id, () => dispatch(getOverTimeInfo({ id })), '获取失败')
  // The hook has to run before the early return below, so it is also called while the record, and
  // with it the name, is still undefined.
  const role = useRole(record?.userName)
  if (!record) return <Notice {...loading} gone="申请不存在" />

  const date = asDay(record.date)
  return (
    <FlowDetail
      id={record.id}
      type="OVERTIME"
      {...role}
      reason={record.reason}
      title={`${record.userName ?? ''}加扣班申请`}
      subtitle={`加扣班日期：${date}`}
      status={record.verifyStatus}
      detailList={{
        申请类型: record.type ? '扣班' : '加班',
        调班日期: date,
        时长: `${record.overtime}小时`,
        申请理由: record.reason || '未知',
      }}
    >
      <Steps steps={stepsOf(record)} />
    </FlowDetail>
  )
}

/**
 * The first step is the submission, with the fixed status "W". The second appears only once
 * `verifyTime` is set, so an application nobody has decided on has a single step.
 */
function stepsOf({ userName, applicationTime, ...record }: OvertimeApplication): Step[] {
  const { adminUserName, verifyTime, verifyStatus } = record
  return [
    { title: userName, info: applicationTime, status: 'W' },
    ...(verifyTime ? [{ title: adminUserName, info: verifyTime, status: verifyStatus }] : []),
  ]
}
