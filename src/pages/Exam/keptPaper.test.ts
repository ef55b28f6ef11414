import { type Answers, newestAnswers } from './keptPaper'

const saved = (text: string) => ({ text, isSaved: true })

test.each<[string, Answers, Answers, string | undefined]>([
  ['only the server knows', {}, { q: saved('A') }, 'A'],
  ['only she knows', { q: { text: 'B' } }, {}, 'B'],
  ['she changed since it was saved', { q: { text: 'B' } }, { q: saved('A') }, 'B'],
  ['she took back since it was saved', { q: { text: '' } }, { q: saved('A') }, ''],
  ['she changed elsewhere', { q: saved('B') }, { q: saved('A') }, 'A'],
  ['the server has not told of yet', { q: saved('B') }, {}, 'B'],
])('an answer that %s', (_, own, onServer, text) => {
  expect(newestAnswers(own, onServer).q?.text).toBe(text)
})
