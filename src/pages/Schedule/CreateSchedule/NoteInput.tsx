import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { theme } from '@/components/theme'
import { useStableCallback } from '@/hooks/useStableCallback'
import { type Cell, noteOf } from '../week/cells'

const MAX_LENGTH = 4

/** Stores the text that is being typed, without waiting for a blur event. */
export type NoteField = { store: () => void }

type NoteInputProps = { ref: Ref<NoteField>; cell: Cell; onStore: (name: string) => void }

/** A short note beside the shift in one cell. It is stored when the field loses focus. */
export function NoteInput({ ref, cell, onStore }: NoteInputProps) {
  const stored = noteOf(cell)?.name ?? ''
  const [typed, setTyped] = useState<string>()
  const text = typed ?? stored
  /**
   * The typed text until it is stored. It is stored only once: if the user has picked a shift since then,
   * storing the note again would replace that shift.
   */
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
  // Stores the text on unmount: the user may select another cell while this field is focused.
  useEffect(() => store, [store])
  useImperativeHandle(ref, () => ({ store }), [store])

  return (
    <View style={styles.box}>
      <TextInput
        aria-label="备注"
        style={styles.input}
        value={text}
        editable={canType}
        maxLength={MAX_LENGTH}
        placeholder={canType ? '请输入' : '请先选择班种'}
        placeholderTextColor={theme.hint}
        onChangeText={type}
        onBlur={store}
        returnKeyType="done"
      />
      <Text style={styles.count}>
        {text.length}/{MAX_LENGTH}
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
