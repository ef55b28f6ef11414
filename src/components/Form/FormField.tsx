import type { ComponentType } from 'react'
import { useField } from 'react-final-form'

type FieldOptions<Props> = Omit<Props, 'input' | 'meta'> & {
  /** The key of the value in the form. */
  name: string
  component: ComponentType<Props>
  /** Turns each new value into the one that is stored. */
  parse?: (value: unknown, name: string) => unknown
}

/** A field redraws when one of these changes, and for nothing else. */
const SHOWN = { value: true, error: true, touched: true }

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
  const field = useField(name, { parse, subscription: SHOWN })
  const Field = component as ComponentType<object>
  return <Field {...props} {...field} />
}
