/*
 * A button that is held down while speaking: pressing calls `start`, letting go calls `stop`, and
 * during the recording a hint and the wave replace the label. It has no state, since everything
 * comes from the result of `useSpokenQuestion`.
 */
import { StyleSheet, Text } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { useSpokenQuestion } from '../useSpokenQuestion'
import { Waveform } from '../Waveform'

/**
 * The `aria-label` stays the same during a recording, although the visible text changes.
 */
export const HoldToTalk = ({
  start,
  stop,
  isRecording,
  wave,
}: ReturnType<typeof useSpokenQuestion>) => (
  <Touch
    role="button"
    aria-label="按住说话"
    onPressIn={start}
    onPressOut={stop}
    style={styles.button}
  >
    {isRecording ? (
      <>
        <Text style={styles.hint}>松开发送</Text>
        <Waveform wave={wave} />
      </>
    ) : (
      <Text style={styles.label}>按住说话</Text>
    )}
  </Touch>
)

/**
 * `hint` is positioned absolutely, 24 above the button, so it takes no room and the wave stays
 * centred.
 */
const styles = StyleSheet.create({
  button: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  hint: { ...theme.text.small, position: 'absolute', top: -24, color: theme.slate },
  label: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
})
