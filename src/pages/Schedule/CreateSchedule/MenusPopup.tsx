import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { Menu } from '@/components/Menu'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { useShiftTypes } from '../useShiftTypes'
import { hasRoomForNote, noteOf } from '../week/cells'
import { NoteColors } from './NoteColors'
import { NoteInput } from './NoteInput'
import { ShiftTypePager } from './ShiftTypePager'
import type { useActiveCell } from './useActiveCell'

type MenusPopupProps = {
  editor: ReturnType<typeof useActiveCell>
  types: ReturnType<typeof useShiftTypes>
  isShowLastWeek: boolean
  onToggleShowLastWeek: () => void
  onShowGroup: () => void
  /** Empties the whole week. */
  onDelete: () => void
  onClose: () => void
}

/** The panel that fills the active cell: with shifts, a note and its colour. */
export function MenusPopup({ editor, types, isShowLastWeek, ...on }: MenusPopupProps) {
  const { bottom } = useSafeAreaInsets()
  const { cellKey, cell, pick, empty, noteField, setNote, setColor } = editor
  return (
    <View style={[styles.panel, { paddingBottom: bottom || 12 }]}>
      <Touch aria-label="收起" style={styles.handle} onPress={on.onClose}>
        <View style={styles.bar} />
      </Touch>
      <View style={styles.head}>
        <Item
          icon="calendar"
          label={isShowLastWeek ? '隐藏上周' : '上周排班'}
          onPress={on.onToggleShowLastWeek}
        />
        <Item icon="people" label="班种组合" onPress={on.onShowGroup} />
        <Item icon="trash" label="清空此格" isDisabled={!cell.length} onPress={empty} />
        <Menu
          label="更多"
          style={styles.item}
          items={[{ label: '清空排班', onPress: on.onDelete }]}
        >
          <Icon name="more" size={20} color={theme.slate} />
          <Text style={styles.label}>更多</Text>
        </Menu>
      </View>
      <ShiftTypePager types={types} onPick={pick} />
      <NoteInput
        // When the cell is emptied, the new key discards the text that is being typed.
        key={cell.length ? cellKey : 'empty'}
        ref={noteField}
        cell={cell}
        onStore={(text) => setNote({ name: text })}
      />
      <NoteColors
        color={noteOf(cell)?.color}
        isDisabled={!hasRoomForNote(cell)}
        onChoose={setColor}
      />
    </View>
  )
}

type ItemProps = { icon: IconName; label: string; isDisabled?: boolean; onPress: () => void }

const Item = ({ icon, label, isDisabled, onPress }: ItemProps) => (
  <Touch
    disabled={isDisabled}
    style={[styles.item, isDisabled && styles.disabled]}
    onPress={onPress}
  >
    <Icon name={icon} size={20} color={theme.slate} />
    <Text style={styles.label}>{label}</Text>
  </Touch>
)

const styles = StyleSheet.create({
  panel: { backgroundColor: theme.white, boxShadow: '0 0 10px rgba(0, 0, 0, 0.1)' },
  handle: { alignItems: 'center', paddingVertical: 8 },
  bar: { width: 36, height: 4, borderRadius: 2, backgroundColor: theme.outline },
  head: {
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: theme.line,
  },
  item: { flex: 1, minHeight: 44, alignItems: 'center', paddingBottom: 6 },
  disabled: { opacity: 0.4 },
  label: { ...theme.text.tiny, color: theme.slate },
})
