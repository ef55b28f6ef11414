/*
 * Crosses two kinds of journal with sixteen fields into 32 entries, whose ids run on from the
 * first kind to the second, which starts at 17.
 */
import type { PeriodicalItem } from '@/services/contribute'
import { journal } from '../pictures'

const fields = [
  '急危重症',
  '心血管',
  '老年',
  '儿科',
  '妇产科',
  '肿瘤',
  '手术室',
  '精神卫生',
  '社区',
  '康复',
  '中西医结合',
  '感染控制',
  '血液净化',
  '静脉治疗',
  '重症监护',
  '口腔',
]
/**
 * `row` shifts the choice, so a field gets the next symbol in the second kind.
 */
const symbols = ['heart', 'book', 'people', 'shield', 'cap', 'lungs', 'drip', 'chart'] as const

/** Two journals for each field: more than fit on one page. */
export const journals: PeriodicalItem[] = ['护理通讯', '护理实践'].flatMap((kind, row) =>
  fields.map((field, i) => ({
    id: `${row * fields.length + i + 1}`,
    title: `${field}${kind}`,
    coverUrl: journal(symbols[(i + row) % symbols.length] ?? 'book', i),
    skipUrl: '{site}/contribution',
  })),
)
