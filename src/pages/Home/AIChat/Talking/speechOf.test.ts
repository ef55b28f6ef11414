/*
 * Checks how `speechOf` joins and splits the sentences of an answer to stay within the weight
 * limit of 450.
 */
import { speechOf } from './speechOf'

/**
 * Each of these characters weighs 3, and "。" weighs 1. Two sentences of 100 characters weigh 602
 * together, too much for one text, while 150 characters weigh exactly 450 and still fit.
 */
const chars = (count: number) => '护'.repeat(count)

test.each([
  ['short sentences are joined', '您好。我是护理助手，请问吧！', ['您好。我是护理助手，请问吧！']],
  [
    'a long answer is split between two sentences',
    `${chars(100)}。${chars(100)}。`,
    [`${chars(100)}。`, `${chars(100)}。`],
  ],
  ['a sentence that is too long is split', chars(160), [chars(150), chars(10)]],
  ['Markdown characters are not read', '## 选题\n\n**目的：**用`P`值', ['选题目的：用P值']],
  ['a blank answer gives nothing to read', ' \n ', []],
])('%s', (_, answer, texts) => {
  expect(speechOf(answer)).toEqual(texts)
})
