import { type ReactNode, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text } from 'react-native'
import { Icon } from '../Icon'
import type { IconName } from '../Icon/icons'
import { showFailure } from '../Toast/toasts'
import { Touch, type TouchProps } from '../Touch'
import { theme } from '../theme'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps } from './field'

/** What all fields that open a picker share. Other props are passed to the `Touch` that opens it. */
export type PickerFieldProps<Value> = FormFieldProps<Value> &
  Omit<TouchProps, 'children' | 'onPress' | 'style'> & {
    tip?: string
    mTop?: number
    pickerTitle?: string
    /** Called when the field is pressed. The picker only opens if the result is truthy. */
    beforeOpen?: () => unknown
    /** Shown and pressed in place of the box. */
    children?: ReactNode
  }

type ChoiceProps = {
  /** The current choice. Without it, the placeholder is shown. */
  text?: string
  /** Shown before the text, such as a dot in the chosen colour. */
  start?: ReactNode
  icon?: IconName
  /** The field shows a spinner until this has finished. */
  onOpen: () => unknown
}

export function PickerField<Value>({
  input: _input,
  meta,
  label,
  required,
  labelConfig,
  tip,
  mTop,
  style,
  text,
  start,
  placeholder,
  icon = 'down',
  beforeOpen,
  onOpen,
  children,
  ...props
}: PickerFieldProps<Value> & ChoiceProps) {
  const [isWaiting, setWaiting] = useState(false)

  async function openPicker() {
    if (!beforeOpen || (await beforeOpen())) await onOpen()
  }

  function open() {
    if (isWaiting) return
    setWaiting(true)
    openPicker()
      .catch((failure) => showFailure(failure, '获取失败'))
      .finally(() => setWaiting(false))
  }

  return (
    <FieldBlock {...{ meta, label, required, labelConfig, tip, mTop, style }}>
      <Touch
        accessibilityLabel={label && `${label} ${text || placeholder || ''}`}
        {...props}
        onPress={open}
        style={children ? undefined : [styles.box, props.disabled && styles.disabled]}
      >
        {children ?? (
          <>
            {start}
            <Text numberOfLines={1} style={[styles.text, !text && styles.placeholder]}>
              {text || placeholder}
            </Text>
            {isWaiting ? <ActivityIndicator /> : <Icon name={icon} size={18} color={theme.grey} />}
          </>
        )}
      </Touch>
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  box: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: theme.fieldBorder,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  disabled: { backgroundColor: theme.backgroundColor },
  text: { ...theme.text.large, flex: 1, color: theme.black },
  placeholder: { color: theme.hint },
})
