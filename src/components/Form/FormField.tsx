import type { FieldState } from 'final-form'
import { type ComponentType, useEffect, useRef, useState } from 'react'
import { useForm } from 'react-final-form'
import type { View } from 'react-native'
import { type ChangeOptions, change, keyOf } from './changes'

type Parse = (value: unknown, name: string) => unknown

type FieldOptions<Props> = Omit<Props, 'input' | 'meta'> & {
  /** The key of the value in the form. */
  name: string
  component: ComponentType<Props>
  /** Turns each new value into the one that is stored. */
  parse?: Parse
}

/** Stores an empty text as it is. If the request left it out, the server would keep the old text. */
const keepValue = (value: unknown) => value

/** Binds a field to one value of the `Form` around it. */
export function FormField<Props extends { input: object }>({
  name,
  component,
  parse = keepValue,
  ...props
}: FieldOptions<Props>) {
  const field = useBinding(name, parse)
  const Field = component as ComponentType<object>
  return <Field {...props} {...field} />
}

type Shown = { value?: unknown; error?: string }

/** A field re-renders only when its value or its error changes. */
const SHOWN = { value: true, submitError: true, modifiedSinceLastSubmit: true }

/**
 * Replaces the `useField` of the form library, which resets a field to its initial value when it is mounted
 * again, and re-renders all other fields when one is added.
 */
function useBinding(name: string, parse: Parse) {
  const form = useForm()
  const place = useRef<View>(null)
  const [shown, setShown] = useState<Shown>(() => ({ value: form.getState().values[name] }))

  useEffect(() => {
    function update({ value, submitError, modifiedSinceLastSubmit }: FieldState<unknown>) {
      const error = modifiedSinceLastSubmit ? undefined : submitError
      setShown((old) => (old.value === value && old.error === error ? old : { value, error }))
    }
    return form.registerField(keyOf(name), update, SHOWN, { silent: true, data: { place } })
  }, [form, name])

  const input = {
    name,
    value: shown.value ?? '',
    onChange(next: unknown, options?: ChangeOptions) {
      // The answers can't be changed while they are being sent.
      if (form.getFieldState(keyOf(name))?.submitting) return
      change(form, name, parse(next, name), options)
    },
    onBlur: () => form.blur(keyOf(name)),
    onFocus: () => form.focus(keyOf(name)),
  }
  return { input, meta: { error: shown.error, place } }
}
