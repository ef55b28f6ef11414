import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { theme } from '@/components/theme'
import { useStableCallback } from '@/hooks/useStableCallback'
import { type Cell, noteOf } from '../week/cells'

const MOST = 4

/** Stores at once what she is typing. */
export type NoteField = { store: () => void }

type NoteInputProps = { ref: Ref<NoteField>; cell: Cell; onStore: (name: string) => void }

/** A word beside the shift of one cell. It is stored once it is typed, and goes with its cell. */
export function NoteInput({ ref, cell, onStore }: NoteInputProps) {
  const stored = noteOf(cell)?.name ?? ''
  const [typed, setTyped] = useState<string>()
  const text = typed ?? stored
  /** The same as long as it isn't stored: once more, it would take the place of what she has picked since. */
  const unstored = useRef<string>(undefined)
  const canType = cell.length > 0

  function type(name: string) {
    unstored.current = name
    setTyped(name)
  }
  const store = useStableCallback(() => {
    const name = unstored.current
    unstored.current = undefined
    if (name !== undefined && name !== stored) onStore(name)
    setTyped(undefined)
  })
  // She may go on to another cell with the keyboard still open.
  useEffect(() => store, [store])
  useImperativeHandle(ref, () => ({ store }), [store])

  return (
    <View style={styles.box}>
      <TextInput
        aria-label="备注"
        style={styles.input}
        value={text}
        editable={canType}
        maxLength={MOST}
        placeholder={canType ? '请输入' : '请先选择班种'}
        placeholderTextColor={theme.hint}
        onChangeText={type}
        onBlur={store}
        returnKeyType="done"
      />
      <Text style={styles.count}>
        {text.length}/{MOST}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    marginHorizontal: 16,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  input: {
    ...theme.input,
    flex: 1,
    minWidth: 0,
    minHeight: 40,
    paddingVertical: 0,
  },
  count: { ...theme.text.small, color: theme.slate },
})
