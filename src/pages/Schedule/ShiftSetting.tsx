/*
 * Shows sample rows that can be selected and moved up or down. `useOrdering` holds both the order
 * and the selection: pressing a row selects it, and the selected row is drawn with buttons that
 * act on the same state. Nothing is sent or stored, and the submit bar is disabled.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { SubmitBar } from '@/components/SubmitBar'
import { TipInfo } from '@/components/TipInfo'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { MoveButtons } from './components/MoveButtons'
import { useOrdering } from './components/useOrdering'
import { NameCell } from './week/GridRow'
import { useRowHeight } from './week/PlanTable'
import { SampleNote, SampleRow } from './week/SampleRow'

/**
 * The numbers serve as the rows' ids and React keys. Since the rows all show the same name, the
 * number in the label is also what tells them apart for a screen reader.
 */
const MEMBERS = [1, 2, 3, 4]

/** Assigns last week's rows to other members. Sample data: the server doesn't send the rows yet. */
export function ShiftSetting() {
  // The selected row is a plain `View` instead of a `SampleRow`, so it has to be given the table's
  // row height itself.
  const height = useRowHeight()
  const ordering = useOrdering(MEMBERS, (id) => id, 3)
  // The whole `ordering` goes to `MoveButtons` too, so a move changes these same `rows`. Calling
  // `select` without an id clears the selection.
  const { rows, isCurrent, select } = ordering
  return (
    <>
      <TipInfo msg="轮班：将科室成员上周的排班快速调换顺序，便捷排班" style={styles.tip} />
      <ScrollView>
        {rows.map((id) =>
          isCurrent(id) ? (
            <View key={id} style={[styles.current, { height }]}>
              <NameCell userName={NAME} />
              <View style={styles.buttons}>
                <IconButton
                  icon="more"
                  label="取消选择"
                  size={20}
                  color={theme.white}
                  onPress={() => select()}
                />
                <MoveButtons {...ordering} />
              </View>
            </View>
          ) : (
            <Touch key={id} aria-label={`${NAME} ${id}`} onPress={() => select(id)}>
              <SampleRow name={NAME}>
                <Text style={styles.shift}>晚班</Text>
              </SampleRow>
            </Touch>
          ),
        )}
        <SampleNote />
      </ScrollView>
      <SubmitBar isDisabled label="填入排班表" />
    </>
  )
}

/**
 * Declared below the component, which works because the name is read only on rendering, after the
 * module has been evaluated.
 */
const NAME = '示例成员'

const styles = StyleSheet.create({
  tip: { width: '100%', borderRadius: 0 },
  current: { flexDirection: 'row', backgroundColor: theme.primaryColor },
  buttons: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 12,
  },
  shift: { ...theme.text.small, color: theme.black },
})
