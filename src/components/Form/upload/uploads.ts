import type { FormApi } from 'final-form'
import { useEffect } from 'react'
import { useForm } from 'react-final-form'
import { perObject } from '@/utils/perObject'
import { keyOf } from '../changes'

/** The last upload of each field of a form. The promises resolve to whether the upload has succeeded. */
const uploadsOf = perObject((_form: object) => new Map<string, Promise<boolean>>())

/** Waits until all uploads of a form have ended. Returns a message for each field whose upload has failed. */
export async function finishUploads(form: object): Promise<Record<string, string>> {
  const mistakes: Record<string, string> = {}
  for (const [field, success] of uploadsOf(form)) {
    if (!(await success)) mistakes[field] = '文件没有上传成功，请重新上传'
  }
  return mistakes
}

/** For a field that stores uploaded files. The form isn't sent before the upload has ended. */
export function useUploadedValue<Value>(field: string) {
  const form: FormApi<Record<string, Value | undefined>> = useForm()

  // A failed upload no longer counts when its field is unmounted: the user can't retry it there.
  useEffect(() => {
    const uploads = uploadsOf(form)
    return () => {
      const success = uploads.get(field)?.then(() => true)
      if (success) uploads.set(field, success)
    }
  }, [form, field])

  const valueNow = () => form.getState().values[field]

  function onSend(success: Promise<boolean>) {
    uploadsOf(form).set(field, success)
    // Changing the value and back removes the error that the previous upload may have left on the field.
    const value = valueNow()
    form.batch(() => {
      form.change(keyOf(field), null as Value)
      form.change(keyOf(field), value)
    })
  }
  return {
    onSend,
    /** Also works while the form is being sent, and after the user has left the page. */
    store: (next: (old?: Value) => Value) => form.change(keyOf(field), next(valueNow())),
  }
}
