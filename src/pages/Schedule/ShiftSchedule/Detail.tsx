/*
 * Shows one shift swap with its steps. The id in the route picks the swap, the store supplies the
 * names of the shift types, and `roleIn` decides from the swap and the logged-in user what role
 * `FlowDetail` gets.
 */
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getTransferInfo, type SwapApplication } from '@/services/schedule/applications'
import { useDispatch, useSelector } from '@/store'
import { asDay } from '@/utils/days'
import { FlowDetail } from '../applications/FlowDetail'
import { LoadedSteps } from '../applications/Steps'
import { useMissing } from '../useMissing'
import { useTypeName } from '../useTypeName'

export function ShiftScheduleDetail({
  route,
}: ScreenProps<ScheduleScreens, 'ShiftScheduleDetail'>) {
  const { id, transferQueryType } = route.params
  const dispatch = useDispatch()
  const typeName = useTypeName()
  const missingTypes = useMissing('types')
  const userName = useSelector(({ auth }) => auth.userInfo.userName)
  const { record: swap, ...loading } = useRecord(
    id,
    () => dispatch(getTransferInfo({ id })),
    '获取失败',
  )
  // Everything below relies on a loaded swap, so this return must stay ahead of the first use of
  // `swap`, but after the hooks, which have to run on each render.
  if (!swap) return <Notice {...loading} gone="申请不存在" />

  const date = asDay(swap.date)
  return (
    <FlowDetail
      id={swap.id}
      type="TRANSFER"
      viewer={roleIn(swap, userName, transferQueryType)}
      missing={missingTypes}
      reason={swap.reason}
      title={`${swap.applicantUserName ?? ''}的调班申请`}
      subtitle={`调班日期：${date}`}
      status={swap.adminVerifyStatus}
      detailList={{
        调班日期: date,
        申请班种: typeName(swap.targetTypeId),
        申请对象: swap.targetUserName,
        原有班种: typeName(swap.applicantTypeId),
        申请理由: swap.reason,
      }}
    >
      <LoadedSteps businessId={id} type="transfer" />
    </FlowDetail>
  )
}

/** `queryType` is 1 if the user has opened the page from the list of swaps that she was asked for. */
function roleIn(swap: SwapApplication, userName?: string, queryType?: number | string) {
  // This test comes first, so someone who made the application stays its applicant even when
  // `queryType` is 1.
  if (swap.applicantUserName === userName) return 'applicant'
  // The type allows a number or a text, and `Number` makes 1 and '1' equal. A missing value
  // becomes NaN and never matches.
  const isAsked = swap.targetUserName === userName || Number(queryType) === 1
  return isAsked ? 'approver' : undefined
}
