import { useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { theme } from '@/components/theme'

type CodeCellsProps = { length: number; code: string; onChange: (code: string) => void }

/** A code with a cell for each digit. One text box lies over them all, for the system to fill in. */
export function CodeCells({ length, code, onChange }: CodeCellsProps) {
  const box = useRef<TextInput>(null)
  const [isActive, setActive] = useState(false)

  function type(text: string) {
    const digits = text.replace(/\D/g, '').slice(0, length)
    onChange(digits)
    if (digits.length === length) box.current?.blur()
  }

  /** A press on a cell takes back its digit and those behind it. */
  function startAt(place: number) {
    const cell = Math.floor(place / (CELL + GAP))
    if (cell < code.length) onChange(code.slice(0, cell))
  }

  return (
    <View style={styles.row}>
      {Array.from({ length }, (_, cell) => {
        const isNext = isActive && cell === Math.min(code.length, length - 1)
        return (
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
          <View key={cell} style={[styles.cell, isNext && styles.active]}>
            <Text style={styles.digit}>
              {code[cell] ?? (isNext && <Text style={styles.cursor}>|</Text>)}
            </Text>
          </View>
        )
      })}
      <TextInput
        ref={box}
        accessibilityLabel="验证码"
        autoFocus
        inputMode="numeric"
        autoComplete="one-time-code"
        maxLength={length}
        caretHidden
        value={code}
        onChangeText={type}
        onPressIn={({ nativeEvent }) => startAt(nativeEvent.locationX)}
        onFocus={() => setActive(true)}
        onBlur={() => setActive(false)}
        style={[StyleSheet.absoluteFill, styles.box]}
      />
    </View>
  )
}

const CELL = 60
const GAP = 16

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: GAP, marginVertical: 12 },
  cell: {
    width: CELL,
    height: CELL,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#DDE2EB',
    borderRadius: 8,
  },
  active: { borderColor: theme.primaryColor, boxShadow: '0 0 0 3px rgba(0, 203, 203, 0.15)' },
  digit: { color: theme.black, fontSize: 28 },
  cursor: { color: theme.primaryColor, fontWeight: '200' },
  box: { opacity: 0, fontSize: 28 },
})
