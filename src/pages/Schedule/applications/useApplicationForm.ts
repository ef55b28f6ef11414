import { useEffect, useState } from 'react'
import { useDraftForm } from '@/components/Form/useDraftForm'
import type { Answers } from '@/services/formRecord'

/** A new application, and what she has answered so far: pages load shifts by it. */
export function useApplicationForm<Values extends Answers>(kind: string, initialValues: Values) {
  // Each day has a draft of its own: nothing is applied for on a day that she didn't choose.
  const form = useDraftForm(initialValues, `schedule_${kind}_${initialValues.date ?? ''}`)
  const [values, setValues] = useState<Values>(initialValues)
  useEffect(
    () => form?.subscribe((state) => setValues(state.values as Values), { values: true }),
    [form],
  )
  return { form, values }
}
