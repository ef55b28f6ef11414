import { useEffect, useRef, useState } from 'react'
import { Vibration } from 'react-native'
import { toast } from '@/components/Toast/toasts'
import { useStableCallback } from '@/hooks/useStableCallback'
import { sentenceRecognizer as recognizer } from '@/platform/recognizer'
import { makeWave } from './Waveform'

const BARS = 10
/** How long the text may take to arrive after the recording. */
const TEXT_TIMEOUT = 10_000
const UNHEARD = '没有听清，请再说一次'

/** Records a question between `start` and `stop`, and passes its text to `onQuestion`. */
export function useSpokenQuestion(
  mayRecord: () => Promise<boolean>,
  onQuestion: (question: string) => void,
) {
  const [state, setState] = useState<'idle' | 'recording' | 'recognizing'>('idle')
  const [wave, setWave] = useState<number[]>([])
  const isHeld = useRef(false)

  async function start() {
    isHeld.current = true
    // The user may have released the button while the permission was checked.
    if (!(await mayRecord()) || !isHeld.current) return
    setState('recording')
    setWave(makeWave(BARS))
    Vibration.vibrate()
    recognizer?.start().catch(() => giveUp('录音没有开始，请再试一次'))
  }

  function stop() {
    isHeld.current = false
    setState((last) => (last === 'recording' ? 'recognizing' : last))
    recognizer?.stop().catch(() => {})
  }

  const giveUp = useStableCallback((reason: string) => {
    setState('idle')
    toast.show(reason)
  })

  const receive = useStableCallback((question: string) => {
    // The text may arrive while the user is already recording the next question.
    setState((last) => (last === 'recognizing' ? 'idle' : last))
    if (question.trim()) onQuestion(question)
    else toast.show(UNHEARD)
  })

  useEffect(() => {
    const stopListening = recognizer?.listen({
      onSentence: receive,
      onLoudness: (loudness) => setWave(makeWave(BARS, loudness)),
    })
    return () => {
      stopListening?.()
      recognizer?.stop().catch(() => {})
    }
  }, [receive])

  useEffect(() => {
    if (state !== 'recognizing') return
    const timer = setTimeout(() => giveUp(UNHEARD), TEXT_TIMEOUT)
    return () => clearTimeout(timer)
  }, [state, giveUp])

  return { start, stop, wave, isRecording: state === 'recording', isHearing: state !== 'idle' }
}
