type RecognizerListeners = {
  /** Receives what the user has said, possibly after the recording has ended. The text may be blank. */
  onSentence: (text: string) => void
  /** From 0 (silence) to 1. */
  onLoudness: (loudness: number) => void
  onRecording?: (isOn: boolean) => void
}

export type Recognizer = {
  start: () => Promise<void>
  /** Resolves once the microphone is off. */
  stop: () => Promise<void>
  listen: (listeners: RecognizerListeners) => () => void
}
