import type { FieldState } from 'final-form'
import { type ComponentType, useEffect, useState } from 'react'
import { useForm } from 'react-final-form'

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

/**
 * Binds a field to one value of the form around it.
 *
 *     <Form onSubmit={save} validate={check} subscription={{}}>
 *       {({ handleSubmit }) => (
 *         <>
 *           <FormField name="userName" component={Input} label="姓名" required />
 *           <Button label="保存" onPress={() => void handleSubmit()} />
 *         </>
 *       )}
 *     </Form>
 *
 * The empty `subscription` keeps the form from redrawing all fields with every letter.
 */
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

type Shown = Partial<Pick<FieldState<unknown>, 'value' | 'error' | 'touched'>>

/** A field redraws when one of these changes, and for nothing else. */
const SHOWN = { value: true, error: true, touched: true }

/**
 * The form library's own hook puts the first value back whenever a field appears again, and lets
 * each new field wake all others.
 */
function useBinding(name: string, parse: Parse) {
  const form = useForm()
  const [shown, setShown] = useState<Shown>(() => ({ value: form.getState().values[name] }))

  useEffect(() => {
    const follow = ({ value, error, touched }: Shown) =>
      setShown((old) =>
        old.value === value && old.error === error && !!old.touched === touched
          ? old
          : { value, error, touched },
      )
    return form.registerField(name, follow, SHOWN, { silent: true })
  }, [form, name])

  const { value, ...meta } = shown
  const input = {
    name,
    value: value ?? '',
    onChange: (next: unknown) => form.change(name, parse(next, name)),
    onBlur: () => form.blur(name),
    onFocus: () => form.focus(name),
  }
  return { input, meta }
}
