import { useEffect, useRef, useState } from 'react'
import { Vibration } from 'react-native'
import { toast } from '@/components/Toast/toasts'
import { useStableCallback } from '@/hooks/useStableCallback'
import { sentenceRecognizer as recognizer } from '@/platform/recognizer'
import { makeWave } from './Waveform'

const BARS = 10
/** How long the text may take once she has spoken. */
const PATIENCE = 10_000
const UNHEARD = '没有听清，请再说一次'

/** Hears one question, between `start` and `stop`. */
export function useSpokenQuestion(
  mayRecord: () => Promise<boolean>,
  onQuestion: (question: string) => void,
) {
  const [state, setState] = useState<'idle' | 'recording' | 'reading'>('idle')
  const [wave, setWave] = useState<number[]>([])
  const isWanted = useRef(false)

  async function start() {
    isWanted.current = true
    // She may have let go while the permission was looked up.
    if (!(await mayRecord()) || !isWanted.current) return
    setState('recording')
    setWave(makeWave(BARS))
    Vibration.vibrate()
    recognizer?.start().catch(() => giveUp('录音没有开始，请再试一次'))
  }

  function stop() {
    isWanted.current = false
    setState((last) => (last === 'recording' ? 'reading' : last))
    recognizer?.stop().catch(() => {})
  }

  const giveUp = useStableCallback((reason: string) => {
    setState('idle')
    toast.show(reason)
  })

  const take = useStableCallback((question: string) => {
    // It may come when she is speaking again already.
    setState((last) => (last === 'reading' ? 'idle' : last))
    if (question.trim()) onQuestion(question)
    else toast.show(UNHEARD)
  })

  useEffect(() => {
    const stopListening = recognizer?.listen({
      onSentence: take,
      onLoudness: (loudness) => setWave(makeWave(BARS, loudness)),
    })
    return () => {
      stopListening?.()
      recognizer?.stop().catch(() => {})
    }
  }, [take])

  useEffect(() => {
    if (state !== 'reading') return
    const timer = setTimeout(() => giveUp(UNHEARD), PATIENCE)
    return () => clearTimeout(timer)
  }, [state, giveUp])

  return { start, stop, wave, isRecording: state === 'recording', isHearing: state !== 'idle' }
}
