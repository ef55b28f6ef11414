import type { FormFieldProps, PickerOption } from './field'
import { PickerField } from './PickerField'

type SingleLinkProps = FormFieldProps<Pick<PickerOption, 'label'>> & {
  disabled?: boolean
  /** Opens the page with the options, and stores the choice with `input.onChange`. */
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
