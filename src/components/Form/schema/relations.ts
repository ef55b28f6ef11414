import type { Answers, FormItem, FormRule, FormSchema } from '@/services/formRecord'
import { holds } from './expressions'
import { canAnswer } from './options'

/** Whether an answer equals or contains the expected one. */
function fits(answer: unknown, expected: unknown): boolean {
  if (answer === expected) return true
  if (typeof answer === 'string') return answer.includes(String(expected))
  return Object.values(answer ?? {}).includes(expected)
}

export function isItemVisible(
  relatedList: FormSchema['relatedList'],
  name: string,
  answers: Answers,
): boolean {
  const expression = relatedList?.['@expr']?.[name]
  if (expression) return holds(String(expression), answers)

  const { '@relType': mode, ...relations } = relatedList?.[name] ?? {}
  const isMet = ([field, expected]: [string, unknown]) => fits(answers[field], expected)
  const expectations = Object.entries(relations)
  return mode === 'OR' ? expectations.some(isMet) : expectations.every(isMet)
}

/** Whether the user can't change the item. She can change a computed one by changing other answers. */
const isOnlyShown = ({ readOnly, disabled, valueExpr }: FormItem) =>
  (readOnly || disabled) && !valueExpr

/** Leaves out the rules of items that the user can't see, answer or change. */
export function getFormRules(
  { form, rules, relatedList }: FormSchema,
  answers: Answers,
): Record<string, FormRule[]> | null {
  if (!rules) return null
  const asked = form.filter(
    (item) =>
      item.name in rules &&
      canAnswer(item) &&
      !isOnlyShown(item) &&
      isItemVisible(relatedList, item.name, answers),
  )
  return Object.fromEntries(
    asked.map(({ name }) => [name, [rules[name] ?? []].flat().map((rule) => ({ ...rule }))]),
  )
}
