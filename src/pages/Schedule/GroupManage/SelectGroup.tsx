import { useState } from 'react'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { useDialog } from '@/components/Modal/dialog'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { addOnce } from '@/services/addOnce'
import type { ShiftType, ShiftTypeGroup } from '@/services/schedule/shiftRecords'
import { copyClassType, getWorkBigGroupList } from '@/services/schedule/shifts'
import { useDispatch, useSelector } from '@/store'

type SelectGroupProps = { name: string; onClose: () => void; onCopy?: () => void }

/** Creates a group with the shift types of another one. */
export function SelectGroup({ name, onClose, onCopy }: SelectGroupProps) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const groups = useSelector(({ schedule }) => schedule.groups)
  const [chosen, setChosen] = useState<number>()

  const { submit, isBusy } = useSubmit(async () => {
    const source = groups.find(({ id }) => id === chosen)
    if (!source) return toast.show('请先选择一个组')
    const isSame = (group: ShiftTypeGroup) =>
      group.id !== source.id &&
      group.name === name &&
      namesIn(group.types) === namesIn(source.items)
    const lookup = { mayHaveArrived: true, list: getWorkBigGroupList, isSame }
    await dispatch(addOnce(copyClassType({ id: source.id, name }), lookup))
    onClose()
    showAlert({ type: 'ok', title: '保存成功', onOk: onCopy })
  }, '复制失败')

  return (
    <Sheet label="复制组" onClose={onClose}>
      <SheetBar title="复制组" onClose={onClose} />
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        {groups
          .filter(({ items }) => items.length)
          .map((group) => (
            <Touch
              key={group.id}
              role="radio"
              aria-checked={group.id === chosen}
              style={[styles.group, group.id === chosen && styles.chosen]}
              onPress={() => setChosen(group.id)}
            >
              <Text style={styles.name}>{`${group.name}（${group.items.length}）`}</Text>
            </Touch>
          ))}
      </ScrollView>
      <SubmitBar label="保存" submit={() => void submit()} isBusy={isBusy} />
    </Sheet>
  )
}

const namesIn = (types: ShiftType[] = []) => types.map(({ name }) => name).join()

const styles = StyleSheet.create({
  list: { maxHeight: 320 },
  content: { gap: 10, padding: 20 },
  group: {
    minHeight: 48,
    justifyContent: 'center',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 8,
  },
  chosen: { borderColor: theme.primaryColor },
  name: { ...theme.text.normal, color: theme.black },
})
