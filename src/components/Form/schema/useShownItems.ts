import type { FormApi } from 'final-form'
import { useEffect, useState } from 'react'
import type { Answers, FormItem, FormSchema } from '@/services/formRecord'
import { isItemVisible } from './relations'

/** Returns the items that are shown for the current answers. Re-renders only when these items change. */
export function useShownItems(
  form: FormApi<Answers>,
  items: readonly FormItem[],
  relatedList: FormSchema['relatedList'],
): FormItem[] {
  /** Returns a digit for each item: "1" if it is shown, otherwise "0". */
  const mark = (answers: Answers) =>
    items.map(({ name }) => Number(isItemVisible(relatedList, name, answers))).join('')
  const [marks, setMarks] = useState(() => mark(form.getState().values))

  // biome-ignore lint/correctness/useExhaustiveDependencies: `mark` depends only on the listed values.
  useEffect(
    () => form.subscribe(({ values }) => setMarks(mark(values)), { values: true }),
    [form, items, relatedList],
  )
  return items.filter((_, index) => marks[index] === '1')
}
