/*
 * Shows the steps of severity as a strip of segments that act as radio buttons. It keeps no state:
 * a tap reports the step through onChoose, and the highlight moves once the caller passes the new
 * value back.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

/**
 * Starts at 1 because RadioSlider uses 0 for an absent symptom; the first label here means a
 * symptom that doesn't affect her. RadioSlider also looks up its text here and limits values to 4,
 * so a further step needs a change there too.
 */
export const severityOptions = [
  { label: '没有', value: 1 },
  { label: '轻度', value: 2 },
  { label: '中度', value: 3 },
  { label: '重度', value: 4 },
]

type SeveritySliderProps = { value: number; onChoose: (value: number) => void }

export const SeveritySlider = ({ value: chosen, onChoose }: SeveritySliderProps) => (
  <View style={styles.box}>
    <View role="radiogroup" aria-label="影响程度" style={styles.strip}>
      {severityOptions.map(({ label, value }) => {
        // A value outside 1 to 4 would highlight no segment.
        const isChosen = value === chosen
        return (
          <Touch
            key={value}
            role="radio"
            aria-checked={isChosen}
            style={[styles.segment, isChosen && styles.chosen]}
            onPress={() => onChoose(value)}
          >
            <Text style={[styles.label, isChosen && styles.chosenLabel]}>{label}</Text>
          </Touch>
        )
      })}
    </View>
  </View>
)

const styles = StyleSheet.create({
  box: {
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.outline,
    borderRadius: 8,
  },
  strip: { flexDirection: 'row', borderRadius: 6, backgroundColor: '#EDF0F5' },
  segment: { flex: 1, minHeight: 36, alignItems: 'center', justifyContent: 'center' },
  chosen: { borderRadius: 6, backgroundColor: theme.primaryColor },
  label: { ...theme.text.small, color: '#555D6C' },
  chosenLabel: { color: theme.white, fontWeight: '500' },
})
