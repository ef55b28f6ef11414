import { useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { digitsOf } from '@/utils/numberUtil'

type CodeCellsProps = { length: number; code: string; onChange: (code: string) => void }

/** A code with a cell for each digit. One text box lies behind them, for the system to fill in. */
export function CodeCells({ length, code, onChange }: CodeCellsProps) {
  const box = useRef<TextInput>(null)
  const [isActive, setActive] = useState(false)

  function type(text: string) {
    const digits = digitsOf(text).slice(0, length)
    onChange(digits)
    if (digits.length === length) box.current?.blur()
  }

  /** Takes back the digit of a cell and those behind it. */
  function startAt(cell: number) {
    onChange(code.slice(0, cell))
    box.current?.focus()
  }

  return (
    <View style={styles.row}>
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
        onFocus={() => setActive(true)}
        onBlur={() => setActive(false)}
        style={[StyleSheet.absoluteFill, styles.box]}
      />
      {Array.from({ length }, (_, cell) => {
        const isNext = isActive && cell === code.length
        return (
          <Touch
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place
            key={cell}
            aria-hidden
            tabIndex={-1}
            onPress={() => startAt(cell)}
            style={[styles.cell, isNext && styles.active]}
          >
            <Text style={[styles.digit, isNext && styles.cursor]}>{isNext ? '|' : code[cell]}</Text>
          </Touch>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, maxWidth: 290, marginVertical: 12 },
  box: { ...theme.input, opacity: 0 },
  cell: {
    flex: 1,
    aspectRatio: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.fieldBorder,
    borderRadius: 8,
  },
  active: { borderColor: theme.primaryColor, boxShadow: '0 0 0 3px rgba(0, 203, 203, 0.15)' },
  digit: { ...theme.text.huge, color: theme.black },
  cursor: { color: theme.primaryColor, fontWeight: '200' },
})
