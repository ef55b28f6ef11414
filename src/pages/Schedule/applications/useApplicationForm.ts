import { useEffect, useState } from 'react'
import { useDraftForm } from '@/components/Form/useDraftForm'
import type { Answers } from '@/services/formRecord'

/** The form of a new application, and its current values, which the pages need to load shifts. */
export function useApplicationForm<Values extends Answers>(kind: string, initialValues: Values) {
  // Each day has its own draft. Otherwise the form could open with a day that the user didn't choose.
  const form = useDraftForm(initialValues, `schedule_${kind}_${initialValues.date ?? ''}`)
  const [values, setValues] = useState<Values>(initialValues)
  useEffect(
    () => form?.subscribe((state) => setValues(state.values as Values), { values: true }),
    [form],
  )
  return { form, values }
}
