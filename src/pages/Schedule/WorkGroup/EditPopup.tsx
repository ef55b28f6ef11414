/*
 * Edits a combination in a sheet: pressing a shift type of the group appends it to the slots,
 * pressing a slot removes it. The slots are local state and reach the server only on saving, as an
 * ordered list of ids. Saving and deleting are separate submissions that block each other, and the
 * sheet closes after either succeeds.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { addWorkGroupList, updateWorkGroupList } from '@/services/schedule/shifts'
import { useDispatch } from '@/store'
import { useGroupInUse } from '../useGroupInUse'
import { useMissing } from '../useMissing'
import { useDeletion } from './useDeletion'

const MAX_SHIFTS = 7

type EditPopupProps = {
  /** A new combination has none. */
  id?: number
  types: ShiftType[]
  refresh: () => void
  onClose: () => void
}

/** Edits a combination: shifts that follow each other, for a week at most. */
export function EditPopup({ id, types, refresh, onClose }: EditPopupProps) {
  const dispatch = useDispatch()
  const group = useGroupInUse()
  const missingGroups = useMissing('groups')
  // `types` only sets the starting value: a later change of the prop doesn't reach the slots, and
  // closing without saving drops the edits. The order matters, and a type may occur more than
  // once.
  const [slots, setSlots] = useState(types)

  function add(type: ShiftType) {
    // With six slots a seventh is still added; with seven the list stays as it is and a toast
    // explains why. A new array is set, since React wouldn't notice a push into the old one.
    if (slots.length < MAX_SHIFTS) setSlots([...slots, type])
    else toast.show(`班种组合最多支持添加${MAX_SHIFTS}个班种`, { placement: 'top' })
  }

  const saving = useSubmit(async () => {
    // The server may send ids as texts, which `JSON.stringify` would quote.
    const typeIds = `[${slots.map((type) => type.id).join(',')}]`
    // The order of the slots is kept and repeats are sent too: types 4, 4 and 9 give "[4,4,9]".
    // The id decides between changing a stored combination and adding one.
    await dispatch(id ? updateWorkGroupList({ id, typeIds }) : addWorkGroupList({ typeIds }))
    // Reached only after the request has succeeded. A failure leaves the sheet open with its
    // slots, so the user can try again.
    toast.show(id ? '更新成功' : '保存成功')
    onClose()
    refresh()
  }, '保存失败')
  // `onClose` is handed over so that the sheet goes away with the deleted combination.
  const deletion = useDeletion(id, onClose)
  // Disables both buttons while either request runs, whereas the loading signs use their own flag,
  // so only the pressed button shows progress.
  const isBusy = saving.isBusy || deletion.isBusy

  // Slots are removed by position and not by id: pressing the second slot of 4, 4, 9 leaves 4, 9,
  // where an id would take out both 4s. The group may still be undefined, in which case no types
  // are offered and the notice below stands in for them.
  return (
    <Sheet isForm label="编辑组合" onClose={onClose}>
      <SheetBar title="编辑组合" onClose={onClose} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={[styles.types, styles.slots]}>
          {slots.map(({ name }, place) => (
            <Touch
              // biome-ignore lint/suspicious/noArrayIndexKey: a shift may appear twice
              key={place}
              aria-label={`移除第${place + 1}个 ${name}`}
              style={styles.type}
              onPress={() => setSlots(slots.filter((_, i) => i !== place))}
            >
              <Text style={styles.name}>{name}</Text>
              <Text style={styles.minus}>－</Text>
            </Touch>
          ))}
        </View>
        <Text style={styles.hint}>点击下方班种填入上方组合</Text>
        <View style={styles.types}>
          {group?.items.map((type) => (
            <Touch key={type.id} style={styles.type} onPress={() => add(type)}>
              <Text style={styles.name}>{type.name}</Text>
            </Touch>
          ))}
        </View>
        {missingGroups && <Notice isSmall {...missingGroups} />}
      </ScrollView>
      <SubmitBar
        label="保  存"
        submit={() => void saving.submit()}
        isBusy={saving.isBusy}
        isDisabled={isBusy}
      >
        {id && (
          <Button
            label="删除"
            loading={deletion.isBusy}
            disabled={isBusy}
            style={styles.button}
            onPress={() => void deletion.submit()}
          />
        )}
      </SubmitBar>
    </Sheet>
  )
}

/**
 * The minimum height keeps the box of slots visible while it is empty. The minus sign is placed
 * over the slot's upper right corner, and its radius of 9 is half its width and line height of 18,
 * which makes it round.
 */
const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
  types: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  slots: { minHeight: 66, padding: 12, borderRadius: 8, backgroundColor: theme.backgroundColor },
  type: {
    minHeight: 40,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  name: { ...theme.text.normal, color: theme.black },
  minus: {
    position: 'absolute',
    top: -8,
    right: -8,
    width: 18,
    borderRadius: 9,
    backgroundColor: theme.red,
    color: theme.white,
    fontSize: 12,
    lineHeight: 18,
    textAlign: 'center',
  },
  hint: { ...theme.text.small, color: theme.slate },
  button: { flex: 1 },
})
