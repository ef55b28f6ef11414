import dayjs, { type Dayjs } from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { DatePickerField } from '@/components/Form/DatePickerField'
import { theme } from '@/components/theme'
import type { MeetHotel } from '@/services/meet/types'
import { dayText } from './dayText'

type Stay = { inDate?: string; outDate?: string }

type StayDatesProps = { hotel: MeetHotel; stay: Stay; onChange: (day: Stay) => void }

/** Only offers days on which the hotel takes guests, and a stay of at least one night. */
export function StayDates({ hotel, stay, onChange }: StayDatesProps) {
  const today = dayjs().startOf('day')
  const opening = dayjs(hotel.inDate)
  const first = opening.isAfter(today) ? opening : today
  const last = dayjs(hotel.outDate)
  const { inDate, outDate } = stay
  return (
    <View style={styles.row}>
      <Day
        label="入住"
        placeholder="请选择入住日期"
        day={inDate}
        min={first}
        max={(outDate ? dayjs(outDate) : last).subtract(1, 'day')}
        onPick={(day) => onChange({ inDate: day })}
      />
      <Day
        label="退房"
        placeholder="请选择退房日期"
        day={outDate}
        min={(inDate ? dayjs(inDate) : first).add(1, 'day')}
        max={last}
        onPick={(day) => onChange({ outDate: day })}
      />
    </View>
  )
}

type DayProps = {
  label: string
  placeholder: string
  day?: string
  min: Dayjs
  max: Dayjs
  onPick: (day: string) => void
}

const Day = ({ label, placeholder, day, min, max, onPick }: DayProps) => (
  <View style={styles.day}>
    <DatePickerField
      placeholder={placeholder}
      minDate={min.toDate()}
      maxDate={max.toDate()}
      onChange={(date) => onPick(dayjs(date).format('YYYY-MM-DD'))}
    >
      <Text style={styles.label}>{label}</Text>
      <Text style={[styles.date, !day && styles.placeholder]}>
        {day ? dayText(day) : placeholder}
      </Text>
    </DatePickerField>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  day: { flex: 1, padding: 12, borderRadius: 8, backgroundColor: '#EDF0F4' },
  label: { ...theme.text.small, color: theme.slate },
  date: { ...theme.text.normal, color: theme.black },
  placeholder: { color: theme.slate },
})
