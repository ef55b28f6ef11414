import type { FormApi } from 'final-form'
import { useSyncExternalStore } from 'react'
import type { Answers, FormItem, FormSchema } from '@/services/formRecord'
import { isItemVisible } from './relations'

/** The items that are shown for the present answers. It redraws nothing as long as they stay the same. */
export function useShownItems(
  form: FormApi<Answers>,
  items: readonly FormItem[],
  relatedList: FormSchema['relatedList'],
): FormItem[] {
  const subscribe = (notify: () => void) => form.subscribe(notify, { values: true })
  const marks = () => {
    const { values } = form.getState()
    return items.map(({ name }) => Number(isItemVisible(relatedList, name, values))).join('')
  }
  const shown = useSyncExternalStore(subscribe, marks, marks)
  return items.filter((_, index) => shown[index] === '1')
}
