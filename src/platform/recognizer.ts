import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { config } from '@/config'
import { pause } from '@/utils/pause'
import type { Recognizer } from './hearing'

// An outside service turns speech into text. Its SDK needs native modules, which a build links under
// the names at the end; without them the assistant is asked by typing only.

type Events = {
  onStartRecord: () => void
  onStopRecord: () => void
  onUpdateVolume: (level: { volume?: number; volumn?: number }) => void
  onRecognize: (utterance: { result?: string }) => void
  onSegmentSuccessRecognize: (sentence: { text?: string }) => void
}

declare class RecognizerModule extends NativeModule<Events> {
  configure(settings: object): Promise<void>
  start(): Promise<void>
  stop(): Promise<void>
}

/** The microphone is off soon after it was told so. Nobody waits longer for the word of it. */
const PATIENCE = 2000

function connect(name: string, loudnessOf: (volume: number) => number): Recognizer | undefined {
  const module = requireOptionalNativeModule<RecognizerModule>(name)
  if (!module) return undefined

  let isOff = Promise.resolve()
  module.addListener('onStartRecord', () => {
    isOff = new Promise((resolve) => {
      const listener = module.addListener('onStopRecord', () => {
        listener.remove()
        resolve()
      })
    })
  })

  // A finger may be lifted before the microphone is on: each step waits for the one before it.
  let last = Promise.resolve()
  function inTurn(step: () => Promise<void>) {
    last = last.catch(() => {}).then(step)
    return last
  }

  return {
    start: () =>
      inTurn(async () => {
        await module.configure({ ...config.aiChat.loginInfo, ...config.aiChat.params })
        await module.start()
      }),
    stop: () =>
      inTurn(async () => {
        await module.stop()
        await Promise.race([isOff, pause(PATIENCE)])
      }),
    listen({ onSentence, onLoudness, onRecording }) {
      const listeners = [
        module.addListener('onStartRecord', () => onRecording?.(true)),
        module.addListener('onStopRecord', () => onRecording?.(false)),
        module.addListener('onUpdateVolume', ({ volume, volumn = 0 }) =>
          onLoudness(loudnessOf(volume ?? volumn)),
        ),
        module.addListener('onRecognize', ({ result = '' }) => onSentence(result)),
        module.addListener('onSegmentSuccessRecognize', ({ text = '' }) => onSentence(text)),
      ]
      return () => {
        for (const listener of listeners) listener.remove()
      }
    },
  }
}

/** What is below `noise` is the ward, not the nurse. */
const asLoudness = (level: number, noise: number) => (level > noise ? Math.min(level / 200, 1) : 0)

/** Hears one sentence, from its start to its stop. */
export const sentenceRecognizer = connect('SentenceRecognizer', (volume) =>
  asLoudness(volume < 0 ? 40 + volume : volume, 12),
)

/** Hears sentence after sentence until it is stopped. */
export const callRecognizer = connect('CallRecognizer', (volume) =>
  asLoudness(Math.abs(volume), 50),
)
