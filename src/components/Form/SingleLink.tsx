import type { FormFieldProps, PickerOption } from './field'
import { PickerField } from './PickerField'

type SingleLinkProps = FormFieldProps<Pick<PickerOption, 'label'>> & {
  disabled?: boolean
  /** Opens the page to choose on, which stores the choice through the binding it is given. */
  onPress: (input: FormFieldProps['input']) => void
}

/** A field whose value is chosen on another page. */
export function SingleLink({ onPress, labelConfig: _, ...props }: SingleLinkProps) {
  const { value } = props.input
  return (
    <PickerField
      {...props}
      icon="forward"
      text={typeof value === 'string' ? value : value?.label}
      onOpen={() => onPress(props.input)}
    />
  )
}
