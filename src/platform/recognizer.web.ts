import type { Recognizer } from './recognizerTypes'

/** The keys of the speech service are in the installed apps only: anyone can read the web build. */
export const sentenceRecognizer: Recognizer | undefined = undefined
export const callRecognizer: Recognizer | undefined = undefined
