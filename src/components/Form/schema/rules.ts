import Validator from '@rc-component/async-validator'
import type { Answers, FormRule, FormSchema } from '@/services/formRecord'
import type { Mistakes } from '../Form'
import { getFormRules } from './relations'

/** A rule without a type is checked with the type of the answer, so that it accepts any type. */
function kindOf(answer: unknown) {
  if (Array.isArray(answer)) return 'array'
  return answer === undefined ? 'string' : typeof answer
}

/** Whether an answer breaks a rule. Invalid rules are ignored. */
async function isBroken(rule: FormRule, answer: unknown) {
  const given = answer === '' ? undefined : answer
  try {
    const pattern = rule.pattern ? new RegExp(String(rule.pattern)) : undefined
    const type = rule.type ?? kindOf(given)
    const validator = new Validator({ answer: { ...rule, pattern, type } as object })
    await validator.validate({ answer: given }, { suppressWarning: true })
    return false
  } catch (reason) {
    return 'errors' in (reason as object)
  }
}

/** Returns the mistakes in the order of the form's rules. */
export async function findMistakes(schema: FormSchema, answers: Answers): Promise<Mistakes> {
  const mistakes: Mistakes = {}
  for (const [name, rules] of Object.entries(getFormRules(schema, answers) ?? {})) {
    for (const rule of rules) {
      if (!(await isBroken(rule, answers[name]))) continue
      const label = schema.form.find((item) => item.name === name)?.label ?? ''
      mistakes[name] = rule.message || `请检查${label}`
      break
    }
  }
  return mistakes
}
