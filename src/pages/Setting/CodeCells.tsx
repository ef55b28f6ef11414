import { useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { digitsOf } from '@/utils/numberUtil'

type CodeCellsProps = { length: number; code: string; onChange: (code: string) => void }

/**
 * Shows each digit of a code in a cell. One invisible text field takes the whole code, so that the system can
 * fill it in from an SMS.
 */
export function CodeCells({ length, code, onChange }: CodeCellsProps) {
  const field = useRef<TextInput>(null)
  const [isActive, setActive] = useState(false)

  function type(text: string) {
    const digits = digitsOf(text).slice(0, length)
    onChange(digits)
    if (digits.length === length) field.current?.blur()
  }

  /** Deletes the digit in a cell and all digits after it. */
  function startAt(cell: number) {
    onChange(code.slice(0, cell))
    field.current?.focus()
  }

  return (
    <View style={styles.row}>
      <TextInput
        ref={field}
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
        style={[StyleSheet.absoluteFill, styles.field]}
      />
      {Array.from({ length }, (_, cell) => {
        const isNext = isActive && cell === code.length
        return (
          <Touch
            // biome-ignore lint/suspicious/noArrayIndexKey: only its position identifies a cell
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
  field: { ...theme.input, opacity: 0 },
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
