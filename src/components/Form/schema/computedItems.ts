import type { FormApi } from 'final-form'
import type { Answers, FormItem } from '@/services/formRecord'
import { hasContent } from '@/utils/hasContent'
import { changeAll } from '../useDraftForm'
import { compute } from './expressions'

type Formula = { name: string; valueExpr: string }

/** Computed items may rest on each other, over this many steps. */
const STEPS = 3

const formulasOf = (items: readonly FormItem[]) =>
  items.filter((item): item is FormItem & Formula => !!item.valueExpr)

/**
 * Brings the computed items up to date with an answer that is about to change, and returns what the
 * form is to store for it.
 */
export function recompute(
  form: FormApi<Answers>,
  items: readonly FormItem[],
  name: string,
  value: unknown,
): unknown {
  const formulas = formulasOf(items)
  if (!formulas.length) return value

  const answers = { ...form.getState().values, [name]: value }
  const changes: Answers = {}
  for (let step = 1; step <= STEPS; step++) {
    for (const formula of formulas) {
      const isMeant = [name, ...Object.keys(changes)].some((one) => formula.valueExpr.includes(one))
      if (!isMeant || (formula.name === name && step > 1)) continue
      const result = compute(formula.valueExpr, answers)
      if (result === undefined || result === answers[formula.name]) continue
      answers[formula.name] = result
      changes[formula.name] = result
    }
  }
  const { [name]: stored = value, ...others } = changes
  // One by one: a batch would wake every field, with every letter.
  for (const [other, result] of Object.entries(others)) form.change(other, result)
  return stored
}

/** Computes what the form began without. What the user has typed stays. */
export function fillComputedItems(form: FormApi<Answers>, items: readonly FormItem[]) {
  const { values, initialValues = {} } = form.getState()
  const answers = { ...values }
  const changes: Answers = {}
  for (let step = 1; step <= STEPS; step++) {
    for (const { name, valueExpr } of formulasOf(items)) {
      if (hasContent(initialValues[name]) || values[name] !== initialValues[name]) continue
      const result = compute(valueExpr, answers)
      if (result === undefined || result === '') continue
      answers[name] = result
      changes[name] = result
    }
  }
  changeAll(form, changes)
}
