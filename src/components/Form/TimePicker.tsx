import { DatePicker } from './DatePicker'
import type { PickerFieldProps } from './PickerField'

type TimePickerProps = Omit<PickerFieldProps<string>, 'children'> & {
  /** The format of the shown text. */
  timeFormat?: string
  minTime?: string
  maxTime?: string
}

/** A time of day. It is always stored as "HH:mm". */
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
