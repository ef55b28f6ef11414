/*
 * Lets the user tick several options within a minimum and a maximum and, if `sortable`, put them
 * in order. The outer component supplies the sheet and a key, and the inner one holds the
 * selection as an ordered array of values. Presses on rows and move buttons produce a new array,
 * which goes through one setter. The parent receives it through `onConfirm` once it is long
 * enough; closing the sheet instead discards it.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '../../Icon'
import { Sheet, SheetBar } from '../../Modal/Sheet'
import { Touch } from '../../Touch'
import { theme } from '../../theme'
import type { PickerOption } from '../field'
import { OptionRow, OptionScroller } from './OptionSheet'

type Value = PickerOption['value']

export type Limits = {
  /** 0 means no limit. */
  multipleMax?: number
  multipleMini?: number
  /** The choices have an order, which the user can change. */
  sortable?: boolean
}

type MultipleSheetProps = Limits & {
  title: string
  list: readonly PickerOption[]
  selectValue: Value[]
  onClose: () => void
  onConfirm: (values: Value[]) => void
}

/** Shows all options in a sheet, to choose several; nothing is stored before the user confirms. */
export function MultipleSheet(props: MultipleSheetProps) {
  const { title, list, selectValue, onClose } = props
  // When the options or the choices change, the selection starts again.
  const key = JSON.stringify([selectValue, list.map(({ value }) => value)])
  return (
    <Sheet label={title} onClose={onClose}>
      <Choices key={key} {...props} />
    </Sheet>
  )
}

function Choices({
  title,
  list,
  selectValue,
  multipleMax = 0,
  multipleMini = 0,
  sortable,
  onClose,
  onConfirm,
}: MultipleSheetProps) {
  const [selection, setSelection] = useState(selectValue)
  const [message, setMessage] = useState('')
  // The minimum is capped by the maximum, or else no selection could satisfy both: with a minimum
  // of 5 and a maximum of 3, 3 choices are enough. A maximum of 0 sets no cap, so the minimum
  // stays 5.
  const least = multipleMax > 0 ? Math.min(multipleMini, multipleMax) : multipleMini

  // Each change of the selection goes through here, so that a message about the old selection
  // disappears with it.
  function select(next: Value[]) {
    setSelection(next)
    setMessage('')
  }

  // A new choice goes to the end, so the array keeps the order of the presses; removing a value
  // and choosing it again moves it last. At the maximum, a further choice only shows the message,
  // while removing one still works.
  function toggle({ value }: PickerOption) {
    if (selection.includes(value)) select(selection.filter((other) => other !== value))
    else if (multipleMax > 0 && selection.length >= multipleMax)
      setMessage(`最多可选${multipleMax}项`)
    else select([...selection, value])
  }

  // `to` is a place in the array without the moved value. With [A, B, C], `move(2, 1)` first
  // leaves [A, B] and then inserts C at 1, which gives [A, C, B].
  function move(from: number, to: number) {
    const next = selection.filter((_, index) => index !== from)
    next.splice(to, 0, ...selection.slice(from, from + 1))
    select(next)
  }

  // If the minimum equals the maximum, the message asks for exactly that number, otherwise for at
  // least that number. With both at 0, any selection passes, even an empty one.
  function confirm() {
    if (selection.length >= least) onConfirm(selection)
    else setMessage(least === multipleMax ? `请选择${least}项` : `至少选择${least}项`)
  }

  return (
    <>
      <SheetBar title={title} onClose={onClose} onConfirm={confirm} />
      {message && (
        <Text role="alert" style={styles.message}>
          {message}
        </Text>
      )}
      <OptionScroller isEmpty={!list.length}>
        {list.map((option) => {
          // The place in the selection, not in the list: rows stay in list order while their
          // badges show the chosen order. It is -1 for an option that isn't chosen.
          const place = selection.indexOf(option.value)
          const isChosen = place >= 0
          return (
            <View key={option.value}>
              <OptionRow role="checkbox" option={option} isChosen={isChosen} onPress={toggle}>
                {sortable && isChosen && <View style={styles.movesSpace} />}
                <View style={[styles.badge, isChosen && styles.chosen]}>
                  {isChosen && sortable && <Text style={styles.place}>{place + 1}</Text>}
                  {isChosen && !sortable && <Icon name="check" size={14} color={theme.white} />}
                </View>
              </OptionRow>
              {sortable && isChosen && (
                <View style={styles.moves}>
                  <Move
                    label="上移"
                    option={option}
                    disabled={place === 0}
                    onPress={() => move(place, place - 1)}
                  />
                  <Move
                    label="下移"
                    option={option}
                    disabled={place === selection.length - 1}
                    onPress={() => move(place, place + 1)}
                  />
                </View>
              )}
            </View>
          )
        })}
      </OptionScroller>
    </>
  )
}

type MoveProps = { label: string; option: PickerOption; disabled: boolean; onPress: () => void }

const Move = ({ label, option, disabled, onPress }: MoveProps) => (
  <Touch
    accessibilityLabel={`${label} ${option.label}`}
    disabled={disabled}
    onPress={onPress}
    style={styles.move}
  >
    <Text style={[styles.moveLabel, disabled && styles.disabled]}>{label}</Text>
  </Touch>
)

const styles = StyleSheet.create({
  message: { ...theme.text.small, paddingHorizontal: 20, paddingBottom: 8, color: theme.red },
  badge: {
    minWidth: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: theme.line,
  },
  chosen: { backgroundColor: theme.primaryColor },
  place: { ...theme.text.small, color: theme.white },
  // These buttons are next to the row, because screen readers can't reach a button inside another one.
  moves: { position: 'absolute', right: 54, top: 0, bottom: 0, flexDirection: 'row' },
  movesSpace: { width: 88 },
  move: { width: 44, alignItems: 'center', justifyContent: 'center' },
  moveLabel: { ...theme.text.normal, color: theme.primaryColor },
  disabled: { color: theme.disabledColor },
})
