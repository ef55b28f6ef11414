/*
 * Turns short samples into exam questions in the shape that the exam pages use. `toQuestion`
 * converts one sample and derives the id from its place. It runs once over all samples for the
 * normal list, and 200 times over a selection for the long one. A lookup by id searches both
 * lists, whose ids differ in their first letter.
 */
import type { PaperQuestion } from '@/services/exam/types'
import { cover } from '../pictures'

type Sample = {
  /**
   * The type decides the form of `key`: 11 has one letter, 12 several letters, 22 one text per
   * blank, separated by commas, 31 has 对 or 错, and 21 a model answer.
   */
  type: 11 | 12 | 21 | 22 | 31
  text: string
  /** The options are separated by "/". The first one is A. */
  options?: string
  key: string
  why?: string
  picture?: string
  video?: string
}

/**
 * The long list picks samples 0, 1, 2, 7 and 8 by index, which have neither picture nor video.
 * Inserting a sample before them changes that choice.
 */
const samples: Sample[] = [
  {
    type: 11,
    text: '成人胸外按压的频率是每分钟多少次？',
    options: '60-80/80-100/100-120/120-140',
    key: 'C',
    why: '按压频率 100-120 次/分，深度 5-6 厘米。',
  },
  {
    type: 12,
    text: '下列哪些时刻必须进行手卫生？',
    options: '接触患者前/接触患者后/清洁操作前/阅读病历前',
    key: 'ABC',
    why: '手卫生的五个时刻都围绕患者和操作。',
  },
  { type: 31, text: '输血前须由两名护士核对。', key: '对', why: '双人核对是输血安全的底线。' },
  {
    type: 22,
    text: '静脉输液“三查七对”中，三查是指操作____、操作____和操作____查对。',
    key: '前,中,后',
    why: '每个环节各查一次。',
  },
  {
    type: 11,
    text: '图中的符号表示哪一类护理单元？',
    options: '心内科/骨科/儿科/眼科',
    key: 'A',
    picture: cover('heart', 0),
  },
  {
    type: 31,
    text: '看完视频后判断：操作者在穿刺前核对了患者身份。',
    key: '错',
    video: '{site}/videos/lesson.mp4',
  },
  {
    type: 21,
    text: '患者输液时突然出现寒战、高热，请写出处理步骤。',
    key: '立即停止输液，更换输液器，报告医生，保留药液送检。',
  },
  {
    type: 11,
    text: '压力性损伤 2 期的表现是什么？',
    options: '指压不变白的红斑/部分皮层缺失/全层皮肤缺失/骨骼外露',
    key: 'B',
    why: '2 期为部分皮层缺失伴真皮外露。',
  },
  {
    type: 12,
    text: '跌倒高风险患者应采取哪些措施？',
    options: '床头警示标识/拉起床栏/家属陪护/停用所有药物',
    key: 'ABC',
  },
  { type: 31, text: '胰岛素笔用芯可以在患者之间共用。', key: '错', why: '可能传播血源性疾病。' },
  { type: 22, text: '成人正常腋温为 36.0 至____℃。', key: '37.0' },
  {
    type: 21,
    text: '简述预防导管相关血流感染的要点。',
    key: '手卫生，最大无菌屏障，每日评估留管必要性。',
  },
]

/**
 * Makes both fields required texts, so a type must be compared as '11', not 11.
 */
export type Question = PaperQuestion & { questionType: string; questionKey: string }

const toQuestion = (sample: Sample, place: number): Question => {
  const { type, text, options, key, why, picture, video } = sample
  // `JSON.stringify` leaves out undefined fields, so a question with only a picture has no
  // `videoUrl` in its text.
  const content = { content: text, imageUrl: picture, videoUrl: video }
  // '心内科/骨科' becomes A: 心内科 and B: 骨科, as 65 is the character code of A. Without options this
  // stays undefined, and so does `questionInfo`.
  const rows = options?.split('/').map((value, i) => ({ key: String.fromCharCode(65 + i), value }))
  return {
    id: `Q${place + 1}`,
    questionType: String(type),
    questionName: picture || video ? JSON.stringify(content) : text,
    questionInfo: rows && JSON.stringify(rows),
    questionKey: key,
    answer: why,
    score: 5,
  }
}

/** Questions of every type, some with a picture or a video. */
export const questions = samples.map(toQuestion)

/** Enough questions to see how fast a long paper renders. */
export const manyQuestions = Array.from({ length: 200 }, (_, place) => ({
  ...toQuestion(samples[[0, 1, 2, 7, 8][place % 5] ?? 0] as Sample, place),
  id: `M${place + 1}`,
}))

/**
 * Returns undefined for an unknown id.
 */
export const findQuestion = (id: string) =>
  [...questions, ...manyQuestions].find((question) => question.id === id)
