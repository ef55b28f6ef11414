import type { FormApi } from 'final-form'
import type { Answers, FormItem } from '@/services/formRecord'
import { hasContent } from '@/utils/hasContent'
import { change, changeAll } from '../changes'
import { compute } from './expressions'

type Formula = { name: string; valueExpr: string }

/** Computed items may depend on each other, in a chain of at most this many steps. */
const STEPS = 3

const formulasOf = (items: readonly FormItem[]) =>
  items.filter((item): item is FormItem & Formula => !!item.valueExpr)

const mentions = ({ valueExpr }: Formula, names: string[]) =>
  names.some((name) => valueExpr.includes(name))

/**
 * Updates the computed items before an answer changes. Returns the value to store for that answer, which
 * may be computed, too.
 */
export function recompute(
  form: FormApi<Answers>,
  items: readonly FormItem[],
  name: string,
  value: unknown,
): unknown {
  const formulas = formulasOf(items)
  if (!formulas.some((formula) => mentions(formula, [name]))) return value

  const answers = { ...form.getState().values, [name]: value }
  const changes: Answers = {}
  for (let step = 1; step <= STEPS; step++) {
    for (const formula of formulas) {
      const isDue = mentions(formula, [name, ...Object.keys(changes)])
      if (!isDue || (formula.name === name && step > 1)) continue
      const result = compute(formula.valueExpr, answers)
      if (result === undefined || result === answers[formula.name]) continue
      answers[formula.name] = result
      changes[formula.name] = result
    }
  }
  const { [name]: stored = value, ...others } = changes
  // Not in a batch: that would notify every field of the form each time the user types a letter.
  for (const [other, result] of Object.entries(others)) {
    change(form, other, result, { isInDraft: false })
  }
  return stored
}

/**
 * Computes the items without an initial value, and those that depend on changed answers. An item that the
 * user has changed herself stays as it is.
 */
export function fillComputedItems(form: FormApi<Answers>, items: readonly FormItem[]) {
  const { values, initialValues = {} } = form.getState()
  const isTyped = (name: string) => values[name] !== initialValues[name]
  const changed = Object.keys(values).filter(isTyped)
  const answers = { ...values }
  const results: Answers = {}
  for (let step = 1; step <= STEPS; step++) {
    for (const formula of formulasOf(items)) {
      const { name, valueExpr } = formula
      const isStored = hasContent(initialValues[name])
      if (isTyped(name) || (isStored && !mentions(formula, changed))) continue
      const result = compute(valueExpr, answers)
      if (result === undefined || result === '') continue
      answers[name] = result
      results[name] = result
      if (isStored) changed.push(name)
    }
  }
  changeAll(form, results, { isInDraft: false })
}
