import { ScheduleTabs } from '../components/ScheduleTabs'
import { ApproveList } from './ApproveList'

/** What waits for her decision, and what has it. */
export const Approve = () => (
  <ScheduleTabs
    items={[
      { key: '1', label: '待审批', children: <ApproveList approvalStatus="N" /> },
      { key: '2', label: '已审批', children: <ApproveList approvalStatus="Y" /> },
    ]}
  />
)
