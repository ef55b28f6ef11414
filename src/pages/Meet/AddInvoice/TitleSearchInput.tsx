/*
 * A text field for the invoice title with two ways to fill in a whole record: suggestions that
 * appear under it during typing, and a sheet of saved titles. Typed text goes to the form through
 * `input.onChange`. A record from either source passes through `choose` to `onPick`, so the parent
 * can fill in the other fields too.
 */
import { useState } from 'react'
import { Platform, ScrollView, StyleSheet, View } from 'react-native'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { TextBox } from '@/components/Form/TextBox'
import { TitleCard } from '@/components/Invoice/TitleCard'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import type { InvoiceTitleRecord } from '@/services/user'
import { SavedTitles } from './SavedTitles'
import { useSuggestions } from './useSuggestions'

type TitleSearchInputProps = FormFieldProps<string> & {
  onPick: (title: InvoiceTitleRecord) => void
}

/** The organisation's name. The user types it, picks a suggestion, or chooses one of her saved titles. */
export function TitleSearchInput({ input, meta, onPick }: TitleSearchInputProps) {
  // Separates typing from other changes of the value. A draft or a picked title also changes
  // `input.value`, but must not open the suggestions. Blurring the field ends it.
  const [isTyping, setTyping] = useState(false)
  const [isChoosing, setChoosing] = useState(false)
  // The lower edge of the field within its parent, where the suggestions begin. A field at y 120
  // with a height of 64 gives 184.
  const [bottom, setBottom] = useState(0)
  // An empty text is too short for a search, so the list is empty whenever the user isn't typing.
  const suggestions = useSuggestions(isTyping ? input.value : '')

  // Typing has to end here: the picked name lands in `input.value` and would otherwise be searched
  // for in turn, leaving the list open.
  function choose(title: InvoiceTitleRecord) {
    setTyping(false)
    setChoosing(false)
    onPick(title)
  }

  // Marks the change as the user's own before passing it on, which is what permits suggestions.
  function type(text: string) {
    setTyping(true)
    input.onChange(text)
  }

  return (
    <>
      <View onLayout={({ nativeEvent: { layout } }) => setBottom(layout.y + layout.height)}>
        <FieldBlock meta={meta} label="发票抬头" required>
          <TextBox
            input={input}
            meta={meta}
            accessibilityLabel="发票抬头"
            placeholder="请输入发票抬头"
            text={input.value}
            onType={type}
            onBlur={() => setTyping(false)}
            end={<TextButton type="primary" text="选择" onPress={() => setChoosing(true)} />}
          />
        </FieldBlock>
      </View>
      {/* Outside of the field's own view: Android doesn't scroll a list that overflows its parent. */}
      {suggestions.length > 0 && (
        <View style={[styles.suggestions, { top: bottom }]} {...KEEPS_FOCUS}>
          <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.list}>
            {suggestions.map((title) => (
              <TitleCard
                key={`${title.invoiceTitle}${title.taxNo}`}
                title={title}
                onPress={() => choose(title)}
              />
            ))}
          </ScrollView>
        </View>
      )}
      {isChoosing && <SavedTitles onPick={choose} onClose={() => setChoosing(false)} />}
    </>
  )
}

/**
 * In a browser, a press on a suggestion would blur the field, and the list would close before `onPress` is
 * called.
 */
const KEEPS_FOCUS = Platform.select({
  web: { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() } as object,
})

/**
 * The absolute position lets the suggestions cover the fields below instead of pushing them down,
 * and `zIndex` keeps them on top.
 */
const styles = StyleSheet.create({
  suggestions: {
    position: 'absolute',
    zIndex: 1,
    left: 0,
    right: 0,
    borderRadius: 8,
    backgroundColor: theme.white,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.15)',
  },
  list: { maxHeight: 300, paddingBottom: 10 },
})
