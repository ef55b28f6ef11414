import type { FormApi } from 'final-form'
import { useEffect } from 'react'
import { useForm } from 'react-final-form'
import { perObject } from '@/utils/perObject'
import { keyOf } from '../changes'

/** What each form waits for, by its fields: the last file of each, and whether it arrives. */
const uploadsOf = perObject((_form: object) => new Map<string, Promise<boolean>>())

/** Waits for the files that are still being sent: a form that goes out before them goes without them. */
export async function finishUploads(form: object): Promise<Record<string, string>> {
  const mistakes: Record<string, string> = {}
  for (const [field, arrival] of uploadsOf(form)) {
    if (!(await arrival)) mistakes[field] = '文件没有上传成功，请重新上传'
  }
  return mistakes
}

/** For a field whose value comes from the server: its form isn't sent without it. */
export function useArrivals<Value>(field: string) {
  const form: FormApi<Record<string, Value | undefined>> = useForm()

  // Nobody can send again what has failed in a field that is gone.
  useEffect(() => {
    const uploads = uploadsOf(form)
    return () => {
      const arrival = uploads.get(field)?.then(() => true)
      if (arrival) uploads.set(field, arrival)
    }
  }, [form, field])

  const valueNow = () => form.getState().values[field]

  function onSend(arrival: Promise<boolean>) {
    uploadsOf(form).set(field, arrival)
    // Another file, or none: changed back and forth, the field no longer says what was wrong.
    const value = valueNow()
    form.batch(() => {
      form.change(keyOf(field), null as Value)
      form.change(keyOf(field), value)
    })
  }
  return {
    onSend,
    /** Also while the form waits for it, and after she has left. */
    store: (next: (old?: Value) => Value) => form.change(keyOf(field), next(valueNow())),
  }
}
