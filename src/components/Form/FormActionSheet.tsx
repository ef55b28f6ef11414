/*
 * Stores the value of the option picked in an action sheet, and shows the label found for that
 * value in `dict`.
 */
import { Keyboard } from 'react-native'
import { actionSheets } from '../Modal/ActionSheet'
import { toast } from '../Toast/toasts'
import { findChoice } from './choices'
import type { PickerOption } from './field'
import { PickerField, type PickerFieldProps } from './PickerField'

type FormActionSheetProps = PickerFieldProps<PickerOption['value']> & {
  dict?: readonly PickerOption[]
}

/** One choice out of a few options that open in an action sheet. */
export function FormActionSheet({ dict = [], ...props }: FormActionSheetProps) {
  const { input } = props

  function open() {
    // An empty list gives a message instead of a sheet with nothing to pick.
    if (!dict.length) return toast.show('没有数据')
    Keyboard.dismiss()
    actionSheets.showActionSheet({
      actions: [...dict],
      actionKey: 'label',
      onSelect: (_, option) => input.onChange(option.value),
    })
  }

  // A value that `dict` doesn't contain yields no text here.
  return <PickerField {...props} text={findChoice(dict, input.value)?.label} onOpen={open} />
}
