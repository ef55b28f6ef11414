import { useState } from 'react'
import { Keyboard, StyleSheet, TextInput, View } from 'react-native'
import { Button } from '../Button'
import { Icon } from '../Icon'
import { theme } from '../theme'

/** `text` has no spaces at its ends. It is undefined if the user has typed nothing yet. */
type SearchEvent = { nativeEvent: { text?: string } }

export type SearchFieldProps = {
  onSubmitEditing?: (event: SearchEvent) => void
  /** Called with each letter, for lists that search while the user types. */
  onType?: (text: string) => void
  placeholder?: string
  defaultValue?: string
  autoFocus?: boolean
}

type Look = {
  /** Shows text and icons in white, for a coloured background. */
  isLight?: boolean
  /** Without the button, only the search key of the keyboard starts the search. */
  hasButton?: boolean
}

/** The field that all search bars share. */
export function SearchField({
  onSubmitEditing,
  onType,
  placeholder = '搜索',
  defaultValue,
  autoFocus,
  isLight,
  hasButton = true,
}: SearchFieldProps & Look) {
  const [text, setText] = useState(defaultValue)

  const send = (typed = text) => onSubmitEditing?.({ nativeEvent: { text: typed?.trim() } })

  function type(typed: string) {
    setText(typed)
    onType?.(typed.trim())
  }
  return (
    <View style={[styles.field, isLight && styles.lightField]}>
      <Icon name="search" size={18} color={isLight ? theme.white : theme.grey} />
      <TextInput
        style={[styles.input, isLight && styles.lightInput]}
        role="searchbox"
        aria-label={placeholder}
        placeholder={placeholder}
        defaultValue={defaultValue}
        placeholderTextColor={isLight ? 'rgba(255, 255, 255, 0.8)' : theme.hint}
        cursorColor={isLight ? theme.white : undefined}
        selectionColor={isLight ? theme.white : undefined}
        returnKeyType="search"
        autoFocus={autoFocus}
        onChangeText={type}
        onSubmitEditing={({ nativeEvent }) => send(nativeEvent.text)}
      />
      {hasButton && onSubmitEditing && (
        <Button
          type="primary"
          size="mini"
          height={26}
          label="搜索"
          style={[styles.button, isLight && styles.lightButton]}
          labelStyle={isLight && styles.lightLabel}
          onPress={() => {
            Keyboard.dismiss()
            send()
          }}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  field: {
    flex: 1,
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 14,
    paddingRight: 7,
    borderRadius: 8,
    backgroundColor: 'rgba(173, 181, 189, 0.15)',
  },
  lightField: { backgroundColor: 'rgba(255, 255, 255, 0.2)' },
  input: {
    ...theme.input,
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingVertical: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  lightInput: { color: theme.white },
  button: { minWidth: 60 },
  lightButton: { backgroundColor: '#fafafa' },
  lightLabel: { color: theme.primaryColor },
})
