import { plainText } from '../plainText'

/** How much the service reads in one go; a Chinese character weighs 3. */
const MOST_WEIGHT = 450
const HEAVY = /[\u4e00-\u9fa5\uff00-\uffef]/

const weigh = (text: string) =>
  [...text].reduce((weight, sign) => weight + (HEAVY.test(sign) ? 3 : sign.length), 0)

/** Cuts an answer into texts that are read one after the other, between two sentences if possible. */
export function speechOf(answer: string): string[] {
  const lines = plainText(answer).trim().replace(/\n\s/g, '')
  const sentences = lines.match(/[^。！？；，]*[。！？；，]|[^。！？；，]+$/g) ?? []
  const parts = sentences.flatMap((one) => (weigh(one) > MOST_WEIGHT ? [...one] : one))

  const texts: string[] = []
  for (const part of parts) {
    const longer = (texts.at(-1) ?? '') + part
    if (texts.length && weigh(longer) <= MOST_WEIGHT) texts[texts.length - 1] = longer
    else texts.push(part)
  }
  return texts
}
