/*
 * Lists the combinations from `useCombinations` and hands the shifts of the pressed one to
 * `onSetGroup`. It holds no state and doesn't close itself after a press. On the CreateSchedule
 * page `onSetGroup` is `editor.fill`, which moves on to the next cell, so several combinations can
 * be applied one after another.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { CloseButton } from '@/components/CloseButton'
import { Notice } from '@/components/Notice'
import { TextButton } from '@/components/TextButton'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { ShiftType } from '@/services/schedule/shiftRecords'
import { CombinationNames } from '../components/CombinationNames'
import { useCombinations } from '../useCombinations'

/**
 * The order of `types` matters, as the first one goes into the active cell. `fill` drops what goes
 * past the week: from day 4, a combination of five shifts fills only days 4 to 6.
 */
type WorkGroupPopupProps = { onSetGroup: (types: ShiftType[]) => void; onClose: () => void }

/** Lets the head nurse fill the rest of a nurse's week with a combination of shifts. */
export function WorkGroupPopup({ onSetGroup, onClose }: WorkGroupPopupProps) {
  // `loading` is everything but the list. Notice gets it both when `list` is undefined and when it
  // is empty. A combination without shifts is listed, but can't be pressed.
  const { list, ...loading } = useCombinations()
  const { navigate } = useNavigation()
  // The list ends above the device's bottom inset, or 12 points from the edge where that inset is
  // 0.
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={styles.panel}>
      <View style={styles.head}>
        <CloseButton onPress={onClose} />
        <Text style={styles.title}>选择组合</Text>
        <TextButton
          type="primary"
          text="设置"
          onPress={() => navigate('Schedule', { screen: 'WorkGroup' })}
        />
      </View>
      <ScrollView contentContainerStyle={[styles.list, { paddingBottom: bottom || 12 }]}>
        {list?.length ? (
          list.map(({ id, types }) => (
            <Touch key={id} disabled={!types.length} onPress={() => onSetGroup(types)}>
              <CombinationNames types={types} />
            </Touch>
          ))
        ) : (
          <Notice {...loading} />
        )}
      </ScrollView>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    height: 320,
    borderTopLeftRadius: 12,
    borderTopRightRadius: 12,
    backgroundColor: theme.white,
    boxShadow: '0 0 10px rgba(0, 0, 0, 0.1)',
  },
  head: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  list: { gap: 10, paddingHorizontal: 16 },
})
