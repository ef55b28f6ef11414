import { toast } from '@/components/Toast/toasts'
import type { Recognizer } from '@/platform/recognizerTypes'
import { playSound } from '@/platform/sound'
import { synthesize } from '@/platform/synthesizer'
import { pause } from '@/utils/pause'
import { speechOf } from './speechOf'

/** "paused": the microphone is off, though nobody is thinking or speaking. */
export type CallState = 'starting' | 'listening' | 'thinking' | 'speaking' | 'paused'

type CallOptions = {
  recognizer: Recognizer
  /** Resolves with the answer, or with an empty text when there is none. */
  ask: (question: string) => Promise<string>
  onState: (state: CallState) => void
  onLoudness: (loudness: number) => void
}

/** The phone needs a moment to turn from the speaker to the microphone. */
const TURN_TIME = 300

/**
 * Holds a conversation: listens for a question, reads the answer aloud, and listens again. Whatever
 * is still under way when a new round begins finds its signal aborted, and ends.
 */
export function startCall({ recognizer, ask, onState, onLoudness }: CallOptions) {
  let state: CallState
  let round = new AbortController()
  let answers: Promise<string>[] = []

  function show(next: CallState) {
    state = next
    onState(next)
  }

  function begin(): AbortSignal {
    round.abort()
    round = new AbortController()
    return round.signal
  }

  async function listen() {
    const signal = begin()
    answers = []
    show('starting')
    await pause(TURN_TIME)
    if (signal.aborted) return
    recognizer.start().catch(() => {
      if (!signal.aborted) show('paused')
    })
  }

  function hear(question: string) {
    if (!question.trim()) return
    answers.push(ask(question))
    if (answers.length === 1) reply()
  }

  async function reply() {
    const signal = begin()
    show('thinking')
    await recognizer.stop().catch(() => {})
    // She may have said more meanwhile: the loop goes on to what is added.
    for (const answer of answers) await readAloud(await answer, signal)
    if (!signal.aborted) listen()
  }

  async function readAloud(answer: string, signal: AbortSignal) {
    if (signal.aborted) return
    if (!answer) toast.show('没有得到回答，请再说一次')
    const [first, ...others] = speechOf(answer)
    let coming = first && synthesize(first)
    while (coming) {
      const sound = await coming
      if (signal.aborted) return
      // The next sound is made while this one plays.
      const next = others.shift()
      coming = next && synthesize(next)
      if (!sound) toast.show('朗读失败，请看文字回答')
      else {
        show('speaking')
        await playSound(sound, signal)
      }
    }
  }

  const stopListening = recognizer.listen({
    onSentence: hear,
    onLoudness,
    onRecording(isOn) {
      if (isOn && state === 'starting') show('listening')
      if (!isOn && state === 'listening') show('paused')
    },
  })
  listen()

  return {
    /** Listens again, also in the middle of an answer. */
    listen,
    end() {
      round.abort()
      stopListening()
      recognizer.stop().catch(() => {})
    },
  }
}
