/*
 * Edits a week of working times as a form field. The value runs down from the week to a day, a
 * range and a single time. A change runs back up the same way, each level wrapping it in its own
 * shape: a text, a pair, a list of pairs, and at last the whole week. Nothing is kept in local
 * state, so the form's value is the one source, and each change builds new arrays instead of
 * altering the old ones.
 */
import { StyleSheet, Text, View } from 'react-native'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { PickerTrigger } from '@/components/Form/PickerTrigger'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { type TimeRange, type Week, weekdays, weekOf } from '../week'

/** Every half hour of a day. */
const slots = Array.from({ length: 48 }, (_, half) => {
  // Half hour 17 gives hour 8 and an odd rest, so "08:30". The last one, 47, gives "23:30", so
  // "24:00" can't be picked. The padding to two digits also lets Range compare times as text.
  const hour = String(Math.floor(half / 2)).padStart(2, '0')
  const value = `${hour}:${half % 2 ? '30' : '00'}`
  return { label: value, value }
})

/** The times of each weekday at which the nurse takes orders. */
export function WeeklyTimeRanges({ input, ...props }: FormFieldProps<Week[]>) {
  // The form holds the week as a list, and weekOf gets the week out of it.
  const week = weekOf(input.value)
  // Puts the week back as the one element of a list. The spread keeps the other days, so a change
  // to one weekday doesn't drop the rest.
  const store = (day: string, ranges: TimeRange[]) => input.onChange([{ ...week, [day]: ranges }])
  return (
    <FieldBlock {...props}>
      <Text style={styles.hint}>请选择可工作的日期和时间段（可设置多个时间段）</Text>
      {weekdays.map(({ value: day, label }) => (
        <Day
          key={day}
          label={label}
          ranges={week[day] ?? []}
          onChange={(ranges) => store(day, ranges)}
        />
      ))}
    </FieldBlock>
  )
}

type DayProps = { label: string; ranges: TimeRange[]; onChange: (ranges: TimeRange[]) => void }

/**
 * Reports the day's whole new list for an added, changed or deleted range. Ranges are told apart
 * by their place, not their content, so deleting one of two equal ranges leaves the other. A new
 * range starts with two empty texts, which Time shows as placeholders.
 */
const Day = ({ label, ranges, onChange }: DayProps) => (
  <View style={styles.day}>
    <View style={styles.line}>
      <Text style={styles.name}>{label}</Text>
      <TextButton
        type="primary"
        text="+ 添加时间段"
        aria-label={`${label}添加时间段`}
        onPress={() => onChange([...ranges, ['', '']])}
      />
    </View>
    {ranges.length === 0 && <Text style={styles.hint}>暂无时间段，点击上方按钮添加</Text>}
    {ranges.map((range, place) => (
      <Range
        // biome-ignore lint/suspicious/noArrayIndexKey: two ranges may be the same.
        key={place}
        range={range}
        onChange={(changed) => onChange(ranges.map((old, i) => (i === place ? changed : old)))}
        onDelete={() => onChange(ranges.filter((_, other) => other !== place))}
      />
    ))}
  </View>
)

type RangeProps = { range: TimeRange; onChange: (range: TimeRange) => void; onDelete: () => void }

const Range = ({ range, onChange, onDelete }: RangeProps) => {
  const [start, end] = range
  // Text comparison follows the clock because of the leading zeros: "09:30" comes before "10:00",
  // but "9:30" wouldn't. Equal times count as wrong, and so does a range across midnight such as
  // "22:00" to "02:00". A range with a time still empty isn't marked.
  const isWrong = !!start && !!end && start >= end
  return (
    <View>
      <View style={styles.line}>
        <Time placeholder="开始时间" value={start} onChange={(time) => onChange([time, end])} />
        <Text style={styles.hint}>至</Text>
        <Time
          placeholder="结束时间"
          value={end}
          isWrong={isWrong}
          onChange={(time) => onChange([start, time])}
        />
        <TextButton text="删除" onPress={onDelete} />
      </View>
      {isWrong && <Text style={styles.error}>结束时间必须晚于开始时间</Text>}
    </View>
  )
}

type TimeProps = {
  placeholder: string
  value: string
  isWrong?: boolean
  onChange: (time: string) => void
}

/**
 * The picker works with lists, so one time is wrapped on the way in and unwrapped on the way out.
 * No time is an empty list for the picker and an empty text for the range.
 */
const Time = ({ placeholder, value, isWrong, onChange }: TimeProps) => (
  <PickerTrigger
    dict={slots}
    value={value ? [value] : []}
    pickerTitle={placeholder}
    accessibilityLabel={`${placeholder} ${value}`}
    style={[styles.time, isWrong && styles.wrong]}
    onChange={([time = '']) => onChange(String(time))}
  >
    <Text style={[styles.name, !value && styles.hint]}>{value || placeholder}</Text>
  </PickerTrigger>
)

const styles = StyleSheet.create({
  hint: { ...theme.text.small, color: theme.slate },
  day: { gap: 10, padding: 12, borderRadius: 8, backgroundColor: theme.backgroundColor },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  name: { ...theme.text.normal, color: theme.black },
  time: {
    flex: 1,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: theme.line,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  wrong: { borderColor: theme.red },
  error: { ...theme.text.small, marginTop: 4, color: theme.red },
})
