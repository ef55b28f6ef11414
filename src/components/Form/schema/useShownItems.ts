import type { FormApi } from 'final-form'
import { useEffect, useState } from 'react'
import type { Answers, FormItem, FormSchema } from '@/services/formRecord'
import { isItemVisible } from './relations'

/** The items that are shown for the present answers. Nothing redraws as long as they stay the same. */
export function useShownItems(
  form: FormApi<Answers>,
  items: readonly FormItem[],
  relatedList: FormSchema['relatedList'],
): FormItem[] {
  /** A "1" for each item that is shown. */
  const mark = (answers: Answers) =>
    items.map(({ name }) => Number(isItemVisible(relatedList, name, answers))).join('')
  const [marks, setMarks] = useState(() => mark(form.getState().values))

  // biome-ignore lint/correctness/useExhaustiveDependencies: `mark` follows from the others.
  useEffect(
    () => form.subscribe(({ values }) => setMarks(mark(values)), { values: true }),
    [form, items, relatedList],
  )
  return items.filter((_, index) => marks[index] === '1')
}
