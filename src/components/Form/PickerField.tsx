import { type ReactNode, useState } from 'react'
import { ActivityIndicator, StyleSheet, Text } from 'react-native'
import { Icon } from '../Icon'
import type { IconName } from '../Icon/icons'
import { showFailure } from '../Toast/toasts'
import { Touch, type TouchProps } from '../Touch'
import { theme } from '../theme'
import { FieldBlock } from './FieldBlock'
import type { FormFieldProps } from './field'

/** What all fields take that open something to choose from. Other props go to what one presses. */
export type PickerFieldProps<Value> = FormFieldProps<Value> &
  Omit<TouchProps, 'children' | 'onPress' | 'style'> & {
    tip?: string
    mTop?: number
    pickerTitle?: string
    /** Asked when the field is pressed: `false` and a failure keep the picker closed. */
    beforeOpen?: () => unknown
    /** Pressed in place of the box. */
    children?: ReactNode
  }

type ChoiceProps = {
  /** The choice; without it the placeholder shows. */
  text?: string
  /** Before the text, such as a dot in the colour that it names. */
  start?: ReactNode
  icon?: IconName
  /** The field shows that it waits, if this takes time. */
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

  async function ask() {
    if (!beforeOpen || (await beforeOpen())) await onOpen()
  }

  function open() {
    if (isWaiting) return
    setWaiting(true)
    ask()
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
