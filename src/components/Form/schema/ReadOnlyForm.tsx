/*
 * Shows given answers in the same layout as the form they were entered in. `useShownItems` applies
 * the conditions in `relatedList` to the values in `form`, and each remaining item is drawn by a
 * `ReadOnlyItem` inside its own boundary.
 */
import type { FormApi } from 'final-form'
import type { Answers, FormSchema } from '@/services/formRecord'
import { FormPage, type FormPageProps } from './FormPage'
import { ItemBoundary } from './ItemBoundary'
import { ReadOnlyItem } from './ReadOnlyItem'
import { useShownItems } from './useShownItems'

/**
 * Without `disableScrollView`, `FormPage` takes its scrolling branch here.
 */
type ReadOnlyFormProps = Omit<FormPageProps, 'disableScrollView'> & {
  formData: FormSchema['form']
  relatedList?: FormSchema['relatedList']
  form: FormApi<Answers>
}

/** Shows the answers to a form that the server defines. */
export function ReadOnlyForm({ formData, relatedList, form, ...props }: ReadOnlyFormProps) {
  const items = useShownItems(form, formData, relatedList)
  return (
    <FormPage {...props}>
      {items.map((item) => (
        <ItemBoundary key={formData.indexOf(item)} label={item.label}>
          <ReadOnlyItem formItem={item} />
        </ItemBoundary>
      ))}
    </FormPage>
  )
}
