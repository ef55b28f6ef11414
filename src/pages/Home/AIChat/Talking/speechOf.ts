import { plainText } from '../plainText'

/** The longest text that the speech service accepts. A Chinese character counts as 3. */
const MAX_WEIGHT = 450
const HEAVY = /[\u4e00-\u9fa5\uff00-\uffef]/

const weigh = (text: string) =>
  [...text].reduce((weight, char) => weight + (HEAVY.test(char) ? 3 : char.length), 0)

/** Splits an answer into texts that the speech service accepts, at punctuation marks if possible. */
export function speechOf(answer: string): string[] {
  const lines = plainText(answer).trim().replace(/\n\s/g, '')
  const sentences = lines.match(/[^。！？；，]*[。！？；，]|[^。！？；，]+$/g) ?? []
  const parts = sentences.flatMap((one) => (weigh(one) > MAX_WEIGHT ? [...one] : one))

  const texts: string[] = []
  for (const part of parts) {
    const longer = (texts.at(-1) ?? '') + part
    if (texts.length && weigh(longer) <= MAX_WEIGHT) texts[texts.length - 1] = longer
    else texts.push(part)
  }
  return texts
}
