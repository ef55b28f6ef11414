/*
 * Shows how a spoken call is going and lets the user return to listening. An effect starts the
 * call when the component mounts and ends it on unmount. The call reports its state and the
 * loudness through the two setters, and the state selects the text and either a button or the
 * wave. In the other direction, the button reaches the running call through a ref.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { theme } from '@/components/theme'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { Recognizer } from '@/platform/recognizerTypes'
import { RingedTovi } from '../../components/Tovi'
import { makeWave, Waveform } from '../Waveform'
import { type CallState, startCall } from './call'

type TalkingProps = { recognizer: Recognizer; ask: (question: string) => Promise<string> }

/** What each state says, and the sign of the button that leads back to listening. */
const STATES = {
  starting: { text: '请稍候' },
  listening: { text: '我在听' },
  thinking: { text: '思考中' },
  speaking: { text: '点击打断', icon: 'pause' },
  paused: { text: '已暂停，点击继续', icon: 'play' },
} as const

const BARS = 3
/**
 * Without a loudness all heights are 0, so `Waveform` raises them to the bar width. At a width of
 * 10, that makes three round dots.
 */
const SILENCE = makeWave(BARS)

/** A member talks with the assistant while her hands are busy. */
export default function Talking({ recognizer, ask }: TalkingProps) {
  const [state, setState] = useState<CallState>('starting')
  const [wave, setWave] = useState(SILENCE)
  // The call is created after the first render, so the button looks it up at the moment of the
  // press.
  const call = useRef<ReturnType<typeof startCall>>(null)
  // The effect below ends the call and starts another whenever this function changes. Since every
  // loudness report can cause a render, the function has to keep its identity between renders.
  const askTovi = useStableCallback(ask)

  useEffect(() => {
    const started = startCall({
      recognizer,
      ask: askTovi,
      onState: setState,
      // A loudness of 0.2 gives random values below 0.2, which `Waveform` multiplies by 90: the
      // bars stay below 18. Above a third, they can reach the limit of 30.
      onLoudness: (loudness) => setWave(makeWave(BARS, loudness)),
    })
    call.current = started
    return started.end
  }, [recognizer, askTovi])

  // What remains in `button` is an `icon` for "speaking" and "paused", and nothing for the other
  // states. The `in` check below relies on that.
  const { text, ...button } = STATES[state]
  return (
    <View style={styles.box}>
      <RingedTovi isActive={state !== 'paused'} />
      <View style={styles.sign}>
        {'icon' in button ? (
          <IconButton
            icon={button.icon}
            label={text}
            color={theme.white}
            style={styles.button}
            onPress={() => call.current?.listen()}
          />
        ) : (
          <Waveform wave={state === 'listening' ? wave : SILENCE} barWidth={10} />
        )}
      </View>
      <Text aria-live="polite" style={styles.text}>
        {text}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { height: 200, alignItems: 'center', gap: 14 },
  sign: { height: 44, justifyContent: 'center' },
  button: { margin: 0, padding: 10, borderRadius: 24, backgroundColor: theme.primaryColor },
  text: { ...theme.text.normal, color: theme.slate },
})
