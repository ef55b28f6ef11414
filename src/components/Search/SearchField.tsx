import { useState } from 'react'
import { Keyboard, StyleSheet, TextInput, View } from 'react-native'
import { Button } from '../Button'
import { Icon } from '../Icon'
import { theme } from '../theme'

/**
 * A search, sent by the keyboard's search key or by the button, without the blanks that keyboards add; no
 * text before anything is typed.
 */
type SearchEvent = { nativeEvent: { text?: string } }

export type SearchFieldProps = {
  onSubmitEditing?: (event: SearchEvent) => void
  /** For a list that follows each letter. */
  onType?: (text: string) => void
  placeholder?: string
  /** What it begins with. */
  defaultValue?: string
  autoFocus?: boolean
}

type Look = {
  /** White signs over a coloured background. */
  isLight?: boolean
  /** Without it only the keyboard sends the search. */
  hasButton?: boolean
}

/** The field inside the search bars. It keeps what is typed, and hands it out when it is sent. */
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
