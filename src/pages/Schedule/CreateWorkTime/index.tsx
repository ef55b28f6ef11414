/*
 * Opens the shift form, either with defaults or with the shift type that the route's `id` names,
 * and shows a notice until there is a record.
 */
import { useEffect } from 'react'
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { getClassTypeInfo } from '@/services/schedule/shifts'
import { useDispatch } from '@/store'
import { ShiftTypeForm } from './ShiftTypeForm'
import { NO_RANGE, rangesOf } from './times'

/** Creates a shift type, or changes one. */
export function CreateWorkTime({
  route,
  navigation,
}: ScreenProps<ScheduleScreens, 'CreateWorkTime'>) {
  // Spreading undefined `params` adds nothing, so the defaults remain.
  const { id, name, groupId } = { id: undefined, name: '', groupId: undefined, ...route.params }
  const dispatch = useDispatch()
  // The type is wrapped in an object so that a new shift, which has no type, still counts as
  // loaded. Without the wrapper, the notice would stay instead of the form.
  const { record, ...loading } = useRecord(
    id,
    async () => ({ type: id === undefined ? undefined : await dispatch(getClassTypeInfo({ id })) }),
    '班种查询失败',
  )
  useEffect(() => {
    if (name) navigation.setOptions({ title: name })
  }, [navigation, name])

  if (!record) return <Notice {...loading} gone="班种不存在" />
  const { type } = record
  return (
    <ShiftTypeForm
      id={type?.id}
      groupId={groupId === undefined ? undefined : Number(groupId)}
      values={{
        name: type?.name ?? '',
        time: type ? rangesOf(type) : [NO_RANGE],
        color: type?.color ?? '#000000',
        mode: type?.mode ?? 0,
      }}
    />
  )
}
