/*
 * Renders the items that currently apply and keeps the computed ones up to date. `useShownItems`
 * picks the items from the answers and `relatedList`, and each goes to a `SchemaItem`. Computed
 * items are filled whenever the initial values are set, and recalculated through `parse` when a
 * field changes.
 */
import type { FormApi } from 'final-form'
import { useEffect } from 'react'
import { useStableCallback } from '@/hooks/useStableCallback'
import type { Answers, FormSchema } from '@/services/formRecord'
import { fillComputedItems, recompute } from './computedItems'
import { FormPage, type FormPageProps } from './FormPage'
import type { CustomSlots } from './fields'
import { SchemaItem } from './SchemaItem'
import { useShownItems } from './useShownItems'

type DynamicFormProps = FormPageProps & {
  formData: FormSchema['form']
  relatedList?: FormSchema['relatedList']
  /** Holds the answers. A `Form` with the same `form` must contain this component. */
  form: FormApi<Answers>
  customSlot?: CustomSlots
}

/** The fields of a form that the server defines. */
export function DynamicForm({
  formData,
  relatedList,
  form,
  customSlot,
  ...props
}: DynamicFormProps) {
  const items = useShownItems(form, formData, relatedList)
  // Keeps one identity across renderings, so typing in one field doesn't hand new props to the
  // others.
  const parse = useStableCallback((value: unknown, name: string) =>
    recompute(form, formData, name, value),
  )

  useEffect(() => {
    const fill = () => fillComputedItems(form, formData)
    // final-form calls `fill` at once on subscribing, and then whenever the initial values change.
    // The returned function ends the subscription.
    return form.subscribe(fill, { initialValues: true })
  }, [form, formData])

  return (
    <FormPage {...props}>
      {items.map((item) => (
        <SchemaItem
          key={formData.indexOf(item)}
          item={item}
          parse={parse}
          customSlot={customSlot}
        />
      ))}
    </FormPage>
  )
}
