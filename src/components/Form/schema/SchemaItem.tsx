import { memo } from 'react'
import type { FormItem } from '@/services/formRecord'
import { type CustomSlots, FIELDS } from './fields'
import { BrokenItem, ItemBoundary } from './ItemBoundary'
import { canAnswer } from './options'
import { ReadOnlyItem } from './ReadOnlyItem'

type SchemaItemProps = {
  item: FormItem
  /** Turns each new answer into the one that is stored. */
  parse: (value: unknown, name: string) => unknown
  customSlot?: CustomSlots
}

/** One item of a form to fill in. It re-renders only when its own answer changes. */
export const SchemaItem = memo(({ item, parse, customSlot }: SchemaItemProps) => {
  const { name, label, required, type } = item
  const Field = FIELDS[type]
  const placeholder = type === 'radio' ? `请选择${label ?? ''}` : item.placeholder
  const slots = type === 'slot' ? { customSlot } : {}

  if (!canAnswer(item)) return <BrokenItem label={label} />
  return (
    <ItemBoundary label={label}>
      {item.readOnly || item.disabled ? (
        <ReadOnlyItem formItem={item} />
      ) : (
        <Field {...{ item, name, label, required, placeholder, parse }} {...slots} />
      )}
    </ItemBoundary>
  )
})
