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

/** A cleared text is stored as an empty one: left out, it would not clear the server's. */
const asItIs = (value: unknown) => value

/** Binds a field to one value of the `Form` around it. */
export function FormField<Props extends { input: object }>({
  name,
  component,
  parse = asItIs,
  ...props
}: FieldOptions<Props>) {
  const field = useBinding(name, parse)
  const Field = component as ComponentType<object>
  return <Field {...props} {...field} />
}

type Shown = { value?: unknown; error?: string }

/** A field redraws when its value or its error changes, and for nothing else. */
const SHOWN = { value: true, submitError: true, modifiedSinceLastSubmit: true }

/**
 * The form library's own hook puts the first value back whenever a field appears again, and lets
 * each new field wake all others.
 */
function useBinding(name: string, parse: Parse) {
  const form = useForm()
  const place = useRef<View>(null)
  const [shown, setShown] = useState<Shown>(() => ({ value: form.getState().values[name] }))

  useEffect(() => {
    function follow({ value, submitError, modifiedSinceLastSubmit }: FieldState<unknown>) {
      const error = modifiedSinceLastSubmit ? undefined : submitError
      setShown((old) => (old.value === value && old.error === error ? old : { value, error }))
    }
    return form.registerField(keyOf(name), follow, SHOWN, { silent: true, data: { place } })
  }, [form, name])

  const input = {
    name,
    value: shown.value ?? '',
    onChange(next: unknown, options?: ChangeOptions) {
      // What is on its way to the server can't be changed any more.
      if (form.getFieldState(keyOf(name))?.submitting) return
      change(form, name, parse(next, name), options)
    },
    onBlur: () => form.blur(keyOf(name)),
    onFocus: () => form.focus(keyOf(name)),
  }
  return { input, meta: { error: shown.error, place } }
}
