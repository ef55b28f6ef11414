/*
 * Splits one answer string into a box per blank and joins the boxes again at each change, so the
 * parent only ever holds the joined string.
 */
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'
import { AnswerBox } from './AnswerBox'

type FillBlankAnswerProps = {
  /** The texts of all blanks, joined by ",". */
  value: string
  /** The number of blanks. */
  underCount: number
  disabled?: boolean
  onPress: (value: string) => void
}

export function FillBlankAnswer({ value, underCount, disabled, onPress }: FillBlankAnswerProps) {
  const texts = value.split(',')
  // Shows at least underCount boxes, and more if the value has more parts, so that no text is
  // dropped. With "a,b" and a count of 3 the boxes hold "a", "b" and "".
  const blanks = Array.from(
    { length: Math.max(underCount, texts.length) },
    (_, i) => texts[i] ?? '',
  )

  // A typed "," would separate two blanks. "，" is judged as the same text.
  function type(place: number, typed: string) {
    const text = typed.replaceAll(',', '，')
    // Empty blanks are joined too, which keeps each text in its place: "x" typed first of three
    // gives "x,,".
    onPress(blanks.map((known, i) => (i === place ? text : known)).join(','))
  }

  return (
    <View style={styles.list}>
      {blanks.map((text, place) => {
        const label = `填空${place + 1}`
        return (
          <View key={label} style={styles.blank}>
            <Text style={styles.label}>{label}</Text>
            <View style={styles.box}>
              <AnswerBox
                label={label}
                value={text}
                disabled={disabled}
                onType={(typed) => type(place, typed)}
              />
            </View>
          </View>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: 12 },
  blank: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { ...theme.text.normal, color: theme.slate },
  box: { flex: 1 },
})
