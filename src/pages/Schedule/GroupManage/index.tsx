import { Empty } from '@/components/Empty'
import { Notice } from '@/components/Notice'
import { ScheduleTabs } from '../components/ScheduleTabs'
import { useGroupInUse } from '../useGroupInUse'
import { useShiftTypes } from '../useShiftTypes'
import { AllGroupsTab } from './AllGroupsTab'
import { ScheduleList } from './ScheduleList'

/** The group of shift types that is in use, and all groups. */
export function GroupManage() {
  const group = useGroupInUse()
  const { isKnown, ...loading } = useShiftTypes('班种查询失败')
  if (!isKnown) return <Notice {...loading} />

  return (
    <ScheduleTabs
      items={[
        {
          key: 'current',
          label: '正在使用的组',
          children: group ? (
            <ScheduleList groupId={group.id} name={group.name} refresh={loading.reload} />
          ) : (
            <Empty text="没有正在使用的组，请在“全部组”中启用" />
          ),
        },
        { key: 'all', label: '全部组', children: <AllGroupsTab refresh={loading.reload} /> },
      ]}
    />
  )
}
