/*
 * Shows one shift combination with buttons to delete, edit and, where the caller wants it, select
 * it. Deletion is handled here, after a question to the user; editing and selecting are left to
 * the caller.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { useDialog } from '@/components/Modal/dialog'
import { theme } from '@/components/theme'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { CombinationNames } from '../components/CombinationNames'
import { useDeletion } from './useDeletion'

/**
 * Without `onSelect` there is no button to select, and editing becomes the primary action instead.
 */
type CombinationItemProps = {
  combination: { id: number; types: ShiftType[] }
  isSelected: boolean
  onEdit: () => void
  onSelect?: () => void
}

export function CombinationItem(props: CombinationItemProps) {
  const { combination, isSelected, onEdit, onSelect } = props
  const { ask } = useDialog()
  // Each card has its own deletion, so only the buttons of the combination being deleted are
  // blocked.
  const { submit, isBusy } = useDeletion(combination.id)

  async function remove() {
    if (await ask({ type: 'warn', title: '提示', info: '确认删除排班组合' })) submit()
  }
  // Shared by the three buttons, so none of them can be pressed during a deletion. `as const`
  // keeps 'mini' a literal type instead of a plain string.
  const button = { size: 'mini', disabled: isBusy, style: styles.button } as const
  return (
    <Card style={styles.card}>
      <CombinationNames types={combination.types} />
      <View style={styles.buttons}>
        <Button
          {...button}
          label="删除"
          loading={isBusy}
          labelStyle={styles.red}
          onPress={remove}
        />
        <Button {...button} label="编辑" type={onSelect ? undefined : 'primary'} onPress={onEdit} />
        {onSelect && (
          <Button
            {...button}
            type="primary"
            label={isSelected ? '✓ 已选' : '选择'}
            onPress={onSelect}
          />
        )}
      </View>
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { gap: 12, paddingHorizontal: 12 },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  button: { minWidth: 64 },
  red: { color: theme.red },
})
