import type { FormApi } from 'final-form'
import { useEffect, useRef } from 'react'
import { type ScrollView, View } from 'react-native'
import { useStable } from '@/hooks/useStable'
import type { Answers, FormSchema } from '@/services/formRecord'
import { fillComputedItems, recompute } from './computedItems'
import { FormPage, type FormPageProps } from './FormPage'
import type { CustomSlots } from './fields'
import type { Mistake } from './rules'
import { SchemaItem } from './SchemaItem'
import { useShownItems } from './useShownItems'

type DynamicFormProps = FormPageProps & {
  /** The items of a `FormSchema`. */
  formData: FormSchema['form']
  relatedList?: FormSchema['relatedList']
  /** The form that holds the answers; a `Form` with it stands around this one. */
  form: FormApi<Answers>
  customSlot?: CustomSlots
  /** The answer to be mended, which comes into view. */
  mistake?: Mistake
}

/** The fields of a form that the server defines. */
export function DynamicForm({
  formData,
  relatedList,
  form,
  customSlot,
  mistake,
  ...props
}: DynamicFormProps) {
  const items = useShownItems(form, formData, relatedList)
  const parse = useStable((value: unknown, name: string) => recompute(form, formData, name, value))

  useEffect(() => {
    const fill = () => fillComputedItems(form, formData)
    return form.subscribe(fill, { initialValues: true })
  }, [form, formData])

  const scroll = useRef<ScrollView>(null)
  const content = useRef<View>(null)
  const rows = useRef(new Map<string, View | null>())
  useEffect(() => {
    const row = mistake && rows.current.get(mistake.name)
    if (!row || !content.current) return
    row.measureLayout(content.current, (_, y) => scroll.current?.scrollTo({ y }))
  }, [mistake])

  return (
    <FormPage {...props} scroll={scroll} content={content}>
      {items.map((item) => (
        <View key={formData.indexOf(item)} ref={(row) => void rows.current.set(item.name, row)}>
          <SchemaItem item={item} parse={parse} customSlot={customSlot} />
        </View>
      ))}
    </FormPage>
  )
}
