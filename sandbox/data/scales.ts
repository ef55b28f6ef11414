/*
 * Builds the forms of the medical scales. Most come from `scale`, which turns a list of questions
 * and a list of answers into radio fields with matching rules; the others are written out because
 * they use sliders, slots or free text. The final list gives each form a code, a name and an id.
 */
import type { FormItem, FormSchema } from '@/services/formRecord'

type Scale = { id: string; code: string; formName: string; schema: FormSchema }

/**
 * The value is the position as a text, so the order of the labels sets the score: in `DEGREE`, 没有
 * is '0' and 非常多 is '3'.
 */
const choices = (labels: string) =>
  labels.split(' ').map((label, index) => ({ label, value: String(index) }))

/** `questions` and `labels` are lists, separated by spaces. Each question has all `labels` as choices. */
function scale(questions: string, labels: string): FormSchema {
  const form = questions.split(' ').map(
    (label, index): FormItem => ({
      name: `q${index + 1}`,
      type: 'radio',
      label: `${index + 1}. ${label}`,
      required: true,
      arrangeStyle: 'row',
      options: choices(labels),
    }),
  )
  // The label already has its number, so the message for the first question reads 请回答1. 疼痛, for
  // example.
  const rules = form.map(({ name, label }) => [
    name,
    [{ required: true, message: `请回答${label}` }],
  ])
  // The pairs of name and rules become an object with the keys `q1`, `q2` and so on.
  return { form, rules: Object.fromEntries(rules) }
}

const NEED = '不需要帮助 需要部分帮助 完全依赖他人'
const DEGREE = '没有 有一点 较多 非常多'

/** Asks how much symptoms of the pelvic floor trouble a patient. */
const pelvicFloor: FormSchema = {
  form: ['下腹部有压迫感', '阴道口有肿物脱出', '排尿需要用力'].map((label, index) => ({
    name: `s${index + 1}`,
    type: 'slot',
    slotName: 'C_SLIDER_SLOT',
    label,
    required: true,
  })),
  rules: { s1: [{ required: true, message: '请回答是否有压迫感' }] },
}

/**
 * Has no required fields and no rules. Two entries of the list share this object.
 */
const notes: FormSchema = {
  form: [
    { name: 'score', type: 'slider', label: '总体满意度', min: 0, max: 10 },
    { name: 'words', type: 'textarea', label: '您想告诉医生什么？', rows: 4 },
  ],
}

/**
 * Ids follow the order, from S1 to S8. `as const` keeps each entry a tuple; otherwise TypeScript
 * would widen it to an array of mixed elements, and the destructured parts would lose their types.
 */
export const scales: Scale[] = [
  ['KY_51FORM_KPS', '远期生活质量评估', notes] as const,
  ['KY_51FORM_MDASI', '安德森症状量表', scale('疼痛 疲乏 恶心 睡眠不安', DEGREE)] as const,
  ['KY_51FORM_EORTC', '癌症生活质量核心量表', scale('提重物 长距离步行', DEGREE)] as const,
  ['KY_51FORM_SNOT-22', '鼻腔鼻窦结局测试', scale('鼻塞 流涕 嗅觉减退', DEGREE)] as const,
  ['KY_51FORM_ADL', '日常生活能力量表', scale('进食 洗澡 穿衣 上下楼梯', NEED)] as const,
  ['KY_PFDI_FORM_MAIN', '盆底功能障碍问卷', pelvicFloor] as const,
  ['KY_PFDI_FORM_SAS', '焦虑抑郁自评', scale('容易紧张 感到害怕', DEGREE)] as const,
  ['KY_PFDI_FORM_MYD', '满意度', notes] as const,
].map(([code, formName, schema], index) => ({ id: `S${index + 1}`, code, formName, schema }))
