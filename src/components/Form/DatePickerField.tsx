import dayjs, { type Dayjs } from 'dayjs'
import { type ComponentType, type ReactNode, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Touch, type TouchProps } from '../Touch'
import { theme } from '../theme'
import { type DateType, readDate } from './sheets/dates'
import { useDateWheel } from './useDateWheel'

type DatePickerFieldProps = {
  /** The initial date. Later values of this prop have no effect. */
  value?: Date | string
  onChange?: (date: Date) => void
  placeholder?: string
  mode?: DateType
  /** The format of the shown text. */
  dateFormat?: string
  /** Defaults to now. */
  minDate?: Date | string
  /** Defaults to ten years from now. */
  maxDate?: Date | string
  /** The component that opens the wheel when it is pressed. */
  Wrapper?: ComponentType<Pick<TouchProps, 'onPress' | 'children'>>
  /** Shown in place of the date. */
  children?: ReactNode
}

/** A date outside a form. In a form, use `DatePicker`. */
export function DatePickerField({
  value,
  onChange,
  placeholder = '请选择',
  mode = 'date',
  dateFormat = 'YYYY/MM/DD',
  minDate,
  maxDate,
  Wrapper = Touch,
  children,
}: DatePickerFieldProps) {
  const read = (date?: Date | string) => readDate(date, dateFormat)
  const [date, setDate] = useState(() => read(value))
  const wheel = useDateWheel(placeholder || '请选择', store)

  function open() {
    const now = dayjs()
    wheel.open(mode, date ?? now, read(minDate) ?? now, read(maxDate) ?? now.add(10, 'year'))
  }

  function store(picked: Dayjs) {
    setDate(picked)
    onChange?.(picked.toDate())
  }

  return (
    <>
      <Wrapper onPress={open}>
        {children ?? (
          <Text numberOfLines={1} style={[styles.text, !date && styles.placeholder]}>
            {date?.format(dateFormat) ?? placeholder}
          </Text>
        )}
      </Wrapper>
      {wheel.sheet}
    </>
  )
}

const styles = StyleSheet.create({
  text: { ...theme.text.normal, color: theme.black },
  placeholder: { color: theme.hint },
})
