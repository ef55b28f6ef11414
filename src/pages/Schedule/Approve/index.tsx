import { ScheduleTabs } from '../components/ScheduleTabs'
import { ApproveList } from './ApproveList'

/** The applications that wait for the user's decision, and those that are decided. */
export const Approve = () => (
  <ScheduleTabs
    items={[
      { key: '1', label: '待审批', children: <ApproveList approvalStatus="N" /> },
      { key: '2', label: '已审批', children: <ApproveList approvalStatus="Y" /> },
    ]}
  />
)
