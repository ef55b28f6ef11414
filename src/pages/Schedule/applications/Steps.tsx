/*
 * Shows the steps of an application, either given by the caller or loaded for a business id. The
 * loaded nodes are turned into steps, put in reverse order and drawn by the same component, which
 * marks the last one so that it gets no line.
 */
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import { approvalNodeList } from '@/services/schedule/applications'
import { useDispatch, useSelector } from '@/store'
import { useMissing } from '../useMissing'
import { FlowItem } from './FlowItem'
import type { Step } from './flow'

export const Steps = ({ steps }: { steps: Step[] }) =>
  steps.map((step, place) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the steps have no id
    <FlowItem key={place} {...step} isLast={place === steps.length - 1} />
  ))

/** Loads the steps apart from the application, because the user can decide without them. */
export function LoadedSteps(query: Parameters<typeof approvalNodeList>[0]) {
  const dispatch = useDispatch()
  const members = useSelector(({ schedule }) => schedule.departmentUsersInfo.list)
  const missingMembers = useMissing('members')
  const { record: nodes, ...loading } = useRecord(
    query.businessId,
    () => dispatch(approvalNodeList(query)),
    '获取失败',
  )
  if (!nodes) return <Notice isSmall {...loading} />

  // A user who isn't in the member list is shown as "--" while the members are missing, and
  // without a title once they are there. `map` creates a new array, so reversing it in place below
  // leaves the loaded record untouched.
  const steps = nodes.map(({ createUser, fillDate, verifyStatus }) => ({
    title:
      members.find(({ userId }) => userId === createUser)?.userName ?? (missingMembers && '--'),
    info: fillDate,
    status: verifyStatus,
  }))
  return (
    <>
      <Steps steps={steps.reverse()} />
      {missingMembers && <Notice isSmall {...missingMembers} />}
    </>
  )
}
