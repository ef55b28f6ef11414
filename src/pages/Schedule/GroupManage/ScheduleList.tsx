import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Empty } from '@/components/Empty'
import { useSheet } from '@/components/Modal/useSheet'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { findOrAddWorkGroup, updateClassOrder } from '@/services/schedule/shifts'
import { useDispatch, useSelector } from '@/store'
import { OrderedList } from '../components/OrderedList'
import { SelectGroup } from './SelectGroup'

type ScheduleListProps = {
  /** Undefined for a new group that the server doesn't have yet. */
  groupId?: number
  name: string
  refresh: () => Promise<unknown>
  onCreate?: (groupId: number) => void
  /** Called when the new group has been created with the shift types of another one. */
  onCopy?: () => void
}

/** The shift types of a group, in the order in which they are offered. */
export function ScheduleList({ groupId, name, refresh, onCreate, onCopy }: ScheduleListProps) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const types = useSelector(
    ({ schedule }) => schedule.groups.find(({ id }) => String(id) === String(groupId))?.items,
  )
  const groups = useSheet()

  /** A new group is only created when the user adds its first shift type. */
  const adding = useSubmit(async () => {
    const id = groupId ?? (await dispatch(findOrAddWorkGroup(name)))
    if (groupId === undefined) onCreate?.(id)
    navigate('Schedule', { screen: 'CreateWorkTime', params: { groupId: id } })
  }, '添加组失败')
  const add = { submit: () => void adding.submit(), isBusy: adding.isBusy }

  async function save(rows: ShiftType[]) {
    await dispatch(updateClassOrder(rows.map(({ id }, coefficient) => ({ id, coefficient }))))
    toast.show('班种排序成功')
    await refresh()
  }

  if (!types?.length) {
    return (
      <Empty>
        <Button
          type="primary"
          label="添加班种"
          loading={add.isBusy}
          disabled={add.isBusy || !name}
          style={styles.button}
          onPress={add.submit}
        />
        {groupId === undefined && (
          <Button
            label="从其他组复制班种"
            disabled={add.isBusy || !name}
            style={styles.button}
            onPress={() => groups.open(true)}
          />
        )}
        {groups.content && <SelectGroup name={name} onClose={groups.close} onCopy={onCopy} />}
      </Empty>
    )
  }
  return (
    <OrderedList
      title="默认组"
      rows={types}
      keyOf={({ id }) => id}
      textsOf={(type) => ({ title: type.name, aside: type.timeStr, text: type.rangeStr })}
      onPress={({ id, name: typeName }) =>
        navigate('Schedule', { screen: 'CreateWorkTime', params: { id, name: typeName } })
      }
      onSave={save}
      failureText="班种排序失败"
      foot={<SubmitBar label="添加班种" {...add} />}
    />
  )
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch' } })
