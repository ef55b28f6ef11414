import { speechOf } from './speechOf'

const signs = (count: number) => '护'.repeat(count)

test.each([
  ['short sentences go together', '您好。我是护理助手，请问吧！', ['您好。我是护理助手，请问吧！']],
  [
    'a text ends between two sentences',
    `${signs(100)}。${signs(100)}。`,
    [`${signs(100)}。`, `${signs(100)}。`],
  ],
  ['a sentence beyond all measure is cut', signs(160), [signs(150), signs(10)]],
  ['marks are not read', '## 选题\n\n**目的：**用`P`值', ['选题目的：用P值']],
  ['nothing is nothing', ' \n ', []],
])('%s', (_, answer, texts) => {
  expect(speechOf(answer)).toEqual(texts)
})
