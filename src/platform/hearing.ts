/** What a recognizer of speech tells while somebody listens. */
type Hearing = {
  /** What was said. It may come after the recording has ended, and may be blank. */
  onSentence: (text: string) => void
  /** From 0, for silence, to 1. */
  onLoudness: (loudness: number) => void
  /** The microphone was turned on or off. */
  onRecording?: (isOn: boolean) => void
}

export type Recognizer = {
  start: () => Promise<void>
  /** Resolves once the microphone is off. */
  stop: () => Promise<void>
  /** Listens until the returned function is called. */
  listen: (hearing: Hearing) => () => void
}
