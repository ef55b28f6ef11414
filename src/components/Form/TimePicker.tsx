import { DatePicker } from './DatePicker'
import type { PickerFieldProps } from './PickerField'

type TimePickerProps = Omit<PickerFieldProps<string>, 'children'> & {
  /** Of the shown text. */
  timeFormat?: string
  minTime?: string
  maxTime?: string
}

/** A time of day, stored as "HH:mm" however it is shown. */
export const TimePicker = ({ timeFormat, minTime, maxTime, ...props }: TimePickerProps) => (
  <DatePicker
    {...props}
    dateType="time"
    dateFormat="HH:mm"
    displayFormat={timeFormat}
    minDate={minTime}
    maxDate={maxTime}
  />
)
