/*
 * Lets the user choose one option from a scrolling list, and provides the scroller and row that
 * the sheet for several choices also uses. A press marks the row locally and passes the whole
 * option to `onConfirm`; closing the sheet is left to the parent. When the rows are laid out, the
 * list jumps to the option that was chosen at the start.
 */
import { type ReactNode, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Empty } from '../../Empty'
import { Icon } from '../../Icon'
import { Sheet, SheetBar } from '../../Modal/Sheet'
import { Touch } from '../../Touch'
import { theme } from '../../theme'
import { findChoice } from '../choices'
import type { PickerOption } from '../field'

type OptionSheetProps = {
  title: string
  list: readonly PickerOption[]
  selectValue: unknown
  onClose: () => void
  onConfirm: (option: PickerOption) => void
}

/** Shows all options in a sheet; a press on one chooses it. */
export const OptionSheet = (props: OptionSheetProps) => (
  <Sheet label={props.title} onClose={props.onClose}>
    <SheetBar title={props.title} onClose={props.onClose} />
    <Options {...props} />
  </Sheet>
)

function Options({ list, selectValue, onConfirm }: OptionSheetProps) {
  // Kept here so that the check mark moves on the press itself, without waiting for a new
  // `selectValue`. A later change of that prop doesn't move the mark while the sheet stays
  // mounted.
  const [active, setActive] = useState(selectValue)
  const scroller = useRef<ScrollView>(null)
  // Found from the prop, not from `active`, so a press doesn't change which row the list scrolls
  // to.
  const start = findChoice(list, selectValue)
  const chosen = findChoice(list, active)

  function choose(option: PickerOption) {
    setActive(option.value)
    onConfirm(option)
  }

  return (
    <OptionScroller ref={scroller} isEmpty={!list.length}>
      {list.map((option) => (
        <View
          key={option.value}
          onLayout={({ nativeEvent: { layout } }) => {
            // A row's position is known only after its layout. The 100 points keep about two rows
            // visible above the choice: a row at 480 scrolls the list to 380. Options are compared
            // by identity, so `start` must be an object from `list`.
            if (option === start) scroller.current?.scrollTo({ y: layout.y - 100, animated: false })
          }}
        >
          <OptionRow role="radio" option={option} isChosen={option === chosen} onPress={choose}>
            {option === chosen && <Icon name="check" size={20} color={theme.primaryColor} />}
          </OptionRow>
        </View>
      ))}
    </OptionScroller>
  )
}

type OptionScrollerProps = {
  ref?: React.Ref<ScrollView>
  isEmpty: boolean
  children: ReactNode
}

/**
 * The height is fixed, so the sheet keeps its size whether the list is long or empty.
 */
export const OptionScroller = ({ ref, isEmpty, children }: OptionScrollerProps) => (
  <ScrollView ref={ref} style={styles.list} contentContainerStyle={styles.content}>
    {isEmpty ? <Empty /> : children}
  </ScrollView>
)

type OptionRowProps = {
  role: 'radio' | 'checkbox'
  option: PickerOption
  isChosen: boolean
  onPress: (option: PickerOption) => void
  /** Shown at the right end. */
  children: ReactNode
}

/**
 * Passes its own option to `onPress`, so one handler can serve all rows.
 */
export const OptionRow = ({ role, option, isChosen, onPress, children }: OptionRowProps) => (
  <Touch role={role} aria-checked={isChosen} onPress={() => onPress(option)} style={styles.row}>
    <View style={styles.texts}>
      <Text numberOfLines={2} style={styles.label}>
        {option.label}
      </Text>
      {option.label2 && (
        <Text numberOfLines={1} style={styles.label2}>
          {option.label2}
        </Text>
      )}
    </View>
    {children}
  </Touch>
)

const styles = StyleSheet.create({
  list: { height: 334 },
  content: { paddingBottom: 15 },
  row: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 8,
    paddingHorizontal: 20,
  },
  texts: { flex: 1 },
  label: { ...theme.text.normal, color: theme.black },
  label2: { ...theme.text.small, color: theme.slate },
})
