/*
 * Draws a section heading whose look is packed into one text, `fontLevel`, split at its hyphens
 * and looked up in two tables. Unknown or absent parts fall back to plain values, so a bare label
 * still gets a centred heading of size 16 without a frame.
 */
import { StyleSheet, Text, type TextStyle, View } from 'react-native'
import type { FormItem } from '@/services/formRecord'

const SIZES: { [level in string]?: number } = { h1: 24, h2: 22, h3: 20, h4: 18, h5: 16, h6: 14 }

const FRAMES: { [frame in string]?: TextStyle } = {
  l: { borderLeftWidth: 3, paddingLeft: 10 },
  b: { borderBottomWidth: 3, paddingBottom: 10 },
  d: { borderWidth: 1, borderStyle: 'dashed', padding: 10 },
  s: { borderWidth: 1, padding: 10 },
}

/** A heading between the questions. `fontLevel` gives its size, colour and frame: "h4-#00CBCB-l". */
export function Divider({ item }: { item: FormItem }) {
  // "h4-#00CBCB-l" gives size 18, that colour and a line on the left. An absent `fontLevel` leaves
  // an empty level and no colour.
  const [level = '', color, frame = ''] = (item.fontLevel ?? '').split('-')
  // The letter n in the colour's place also means the default grey. The frame takes the same
  // colour as the text.
  const shown = color && color !== 'n' ? color : '#555D6C'
  return (
    <View>
      <Text
        role="heading"
        style={[
          styles.heading,
          {
            fontSize: SIZES[level] ?? 16,
            textAlign: item.align ?? 'center',
            color: shown,
            borderColor: shown,
          },
          FRAMES[frame],
        ]}
      >
        {item.label}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({ heading: { marginTop: 40, fontWeight: '500' } })
