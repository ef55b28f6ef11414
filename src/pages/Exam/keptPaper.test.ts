/*
 * Checks `newestAnswers` with one question, `q`, that her own answers, the server's or both may
 * contain. A row without `savedAt` stands for a change that the server hasn't confirmed.
 */
import { type Answers, newestAnswers, type SavedAnswers } from './keptPaper'

/**
 * Times are small numbers, as only their order counts: 2 is later than the default 1.
 */
const saved = (text: string, savedAt = 1) => ({ text, savedAt })

test.each<[string, Answers, SavedAnswers, string | undefined]>([
  ['only the server knows', {}, { q: saved('A') }, 'A'],
  ['only she knows', { q: { text: 'B' } }, {}, 'B'],
  ['she changed since it was saved', { q: { text: 'B' } }, { q: saved('A') }, 'B'],
  ['she took back since it was saved', { q: { text: '' } }, { q: saved('A') }, ''],
  ['she changed elsewhere', { q: saved('B') }, { q: saved('A', 2) }, 'A'],
  ['was saved since the server was asked', { q: saved('B', 2) }, { q: saved('A') }, 'B'],
  ['the server has not told of yet', { q: saved('B') }, {}, 'B'],
])('an answer that %s', (_, own, onServer, text) => {
  expect(newestAnswers(own, onServer).q?.text).toBe(text)
})
