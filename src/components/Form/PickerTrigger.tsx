import { useState } from 'react'

import { toast } from '../Toast/toasts'
import { Touch, type TouchProps } from '../Touch'
import type { PickerOption } from './field'
import { WheelSheet } from './sheets/WheelSheet'
import { treeColumns, type WheelPath } from './sheets/wheel'

type PickerTriggerProps = TouchProps & {
  /** The options, as a tree. The wheel has a column for each of its levels. */
  dict?: readonly PickerOption[]
  /** The chosen value of each level. */
  value?: WheelPath
  onChange?: (value: WheelPath) => void
  pickerTitle?: string
}

/** Opens a wheel when its children are pressed. */
export function PickerTrigger({
  dict = [],
  value = [],
  onChange,
  pickerTitle = '请选择',
  ...props
}: PickerTriggerProps) {
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <Touch {...props} onPress={() => (dict.length ? setOpen(true) : toast.show('没有数据'))} />
      {isOpen && (
        <WheelSheet
          title={pickerTitle}
          columns={treeColumns(dict)}
          path={value}
          onConfirm={(path) => onChange?.(path)}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  )
}
