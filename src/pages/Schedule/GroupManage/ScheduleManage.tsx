import { useEffect } from 'react'
import { Notice } from '@/components/Notice'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { useShiftTypes } from '../useShiftTypes'
import { ScheduleList } from './ScheduleList'

/** The shift types of one group. Without an `id`, the group isn't created yet. */
export function ScheduleManage({
  route,
  navigation,
}: ScreenProps<ScheduleScreens, 'ScheduleManage'>) {
  const { id, name } = route.params
  const { isKnown, ...loading } = useShiftTypes('班种查询失败')
  useEffect(() => {
    if (name) navigation.setOptions({ title: name })
  }, [navigation, name])
  if (!isKnown) return <Notice {...loading} />

  return (
    <ScheduleList
      groupId={id === undefined ? undefined : Number(id)}
      name={name}
      refresh={loading.reload}
      onCreate={(groupId) => navigation.setParams({ id: groupId })}
      onCopy={() => navigation.popTo('GroupManage')}
    />
  )
}
