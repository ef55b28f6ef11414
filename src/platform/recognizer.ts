import { type NativeModule, requireOptionalNativeModule } from 'expo'
import { config } from '@/config'
import { pause } from '@/utils/pause'
import type { Recognizer } from './recognizerTypes'

// An outside service turns speech into text. Its SDK needs native modules, which a build links under
// the names at the end of this file. Without them, users can only type their questions to the assistant.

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

/** The event that reports the end of a recording may be missing, so `stop` waits no longer than this. */
const STOP_TIMEOUT = 2000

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

  // The user may release the button before the microphone is on, so each step waits for the one before it.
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
        await Promise.race([isOff, pause(STOP_TIMEOUT)])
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

/** A level up to `noise` is only the background noise of the ward. */
const asLoudness = (level: number, noise: number) => (level > noise ? Math.min(level / 200, 1) : 0)

/** Recognises one sentence, from `start` to `stop`. */
export const sentenceRecognizer = connect('SentenceRecognizer', (volume) =>
  asLoudness(volume < 0 ? 40 + volume : volume, 12),
)

/** Recognises one sentence after the other, from `start` to `stop`. */
export const callRecognizer = connect('CallRecognizer', (volume) =>
  asLoudness(Math.abs(volume), 50),
)
