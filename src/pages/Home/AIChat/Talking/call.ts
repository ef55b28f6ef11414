import { toast } from '@/components/Toast/toasts'
import type { Recognizer } from '@/platform/recognizerTypes'
import { playSound } from '@/platform/sound'
import { synthesize } from '@/platform/synthesizer'
import { pause } from '@/utils/pause'
import { speechOf } from './speechOf'

/** "paused": the microphone is off, and the assistant is neither thinking nor speaking. */
export type CallState = 'starting' | 'listening' | 'thinking' | 'speaking' | 'paused'

type CallOptions = {
  recognizer: Recognizer
  /** Resolves with the answer, or with an empty text when there is none. */
  ask: (question: string) => Promise<string>
  onState: (state: CallState) => void
  onLoudness: (loudness: number) => void
}

/** How long the phone takes to switch from the speaker to the microphone. */
const SWITCH_TIME = 300

/**
 * Holds a conversation: listens to a question, reads the answer aloud, and listens again. Listening is one
 * round, and answering is the next. Each round has an `AbortSignal`, which the next round aborts. That stops
 * everything that the earlier round is still doing.
 */
export function startCall({ recognizer, ask, onState, onLoudness }: CallOptions) {
  let state: CallState
  let round = new AbortController()
  let answers: Promise<string>[] = []

  function show(next: CallState) {
    state = next
    onState(next)
  }

  function beginRound(): AbortSignal {
    round.abort()
    round = new AbortController()
    return round.signal
  }

  async function listen() {
    const signal = beginRound()
    answers = []
    show('starting')
    await pause(SWITCH_TIME)
    if (signal.aborted) return
    recognizer.start().catch(() => {
      if (!signal.aborted) show('paused')
    })
  }

  function takeQuestion(question: string) {
    if (!question.trim()) return
    answers.push(ask(question))
    if (answers.length === 1) reply()
  }

  async function reply() {
    const signal = beginRound()
    show('thinking')
    await recognizer.stop().catch(() => {})
    // The user may ask more questions meanwhile: the loop also reaches the answers that are added then.
    for (const answer of answers) await readAloud(await answer, signal)
    if (!signal.aborted) listen()
  }

  async function readAloud(answer: string, signal: AbortSignal) {
    if (signal.aborted) return
    if (!answer) toast.show('没有得到回答，请再说一次')
    const [first, ...others] = speechOf(answer)
    let nextSound = first && synthesize(first)
    while (nextSound) {
      const sound = await nextSound
      if (signal.aborted) return
      // The next text is turned into sound while this one plays.
      const nextText = others.shift()
      nextSound = nextText && synthesize(nextText)
      if (!sound) toast.show('朗读失败，请看文字回答')
      else {
        show('speaking')
        await playSound(sound, signal)
      }
    }
  }

  const stopListening = recognizer.listen({
    onSentence: takeQuestion,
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
