/*
 * Checks the merge of both sources for one question, `q`. An empty text without `savedAt` still
 * counts as a change, so a removed answer must not come back from the server.
 */
import { type Answers, newestAnswers, type SavedAnswers } from './paperDraft'

/**
 * By default both sides have the time 1, and equal times keep the device's answer.
 */
const saved = (text: string, savedAt = 1) => ({ text, savedAt })

test.each<[string, Answers, SavedAnswers, string | undefined]>([
  ['only on the server', {}, { q: saved('A') }, 'A'],
  ['only on this device', { q: { text: 'B' } }, {}, 'B'],
  ['changed here since it was saved', { q: { text: 'B' } }, { q: saved('A') }, 'B'],
  ['removed here since it was saved', { q: { text: '' } }, { q: saved('A') }, ''],
  ['changed on another device', { q: saved('B') }, { q: saved('A', 2) }, 'A'],
  ['saved here after the request', { q: saved('B', 2) }, { q: saved('A') }, 'B'],
  ['saved, but missing in the response', { q: saved('B') }, {}, 'B'],
])('a reopened paper shows the newest answer: %s', (_, onDevice, onServer, text) => {
  expect(newestAnswers(onDevice, onServer).q?.text).toBe(text)
})
