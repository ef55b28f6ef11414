import dayjs, { type Dayjs } from 'dayjs'
import { PickerField, type PickerFieldProps } from './PickerField'
import { type DateType, readDate } from './sheets/dates'
import { useDateWheel } from './useDateWheel'

type DatePickerProps = PickerFieldProps<string> & {
  /** The format of the stored text. */
  dateFormat?: string
  /** The format of the shown text. Defaults to that of the stored text. */
  displayFormat?: string
  dateType?: DateType
  minDate?: string | Date
  maxDate?: string | Date
  /** Where the wheel starts if no date is chosen or the chosen one is before `minDate`. Defaults to now. */
  proposedDate?: Date
  onChange?: (text: string) => void
}

/** A date, a time or both, stored as a text. */
export function DatePicker({
  dateFormat,
  displayFormat,
  dateType = 'date',
  minDate,
  maxDate,
  proposedDate,
  onChange,
  ...props
}: DatePickerProps) {
  const { input, label, pickerTitle = label ?? '请选择', children } = props
  const defaultFormat = dateType === 'time' ? 'HH:mm' : 'YYYY/MM/DD'
  const format = (dateFormat || defaultFormat).replace('yyyy', 'YYYY').replace('dd', 'DD')
  const date = readDate(input.value, format)
  const wheel = useDateWheel(pickerTitle, store)

  function open() {
    // Don't ask for a time if the format has none.
    const type = dateType === 'datetime' && !format.includes('HH') ? 'date' : dateType
    const [min, max] = [minDate, maxDate].map((bound) => readDate(bound, format))
    const start = min && date?.isBefore(min) ? undefined : date
    wheel.open(type, start ?? dayjs(proposedDate), min, max)
  }

  function store(picked: Dayjs) {
    const text = picked.format(format)
    input.onChange(text)
    onChange?.(text)
  }

  return (
    <>
      <PickerField
        icon={dateType === 'time' ? 'clock' : 'calendar'}
        {...props}
        {...(children && { labelConfig: { labelPosition: 'none' }, tip: undefined, mTop: 0 })}
        text={date?.format(displayFormat ?? format) ?? input.value}
        onOpen={open}
      />
      {wheel.sheet}
    </>
  )
}
