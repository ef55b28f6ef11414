/*
 * Edits the ranges of a shift as rows of two boxes, each of which opens a wheel for day, hour and
 * minute. The form holds the ranges: each change builds a new array and passes it to
 * `input.onChange`, and the total duration is worked out again on render. The button below adds an
 * empty range, or removes the second one and keeps the first.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { PickerField } from '@/components/Form/PickerField'
import { WheelSheet } from '@/components/Form/sheets/WheelSheet'
import { treeColumns } from '@/components/Form/sheets/wheel'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { DAYS, durationOf, NO_RANGE, pointText, type TimePoint, type TimeRange } from './times'

/** One or two time ranges of a shift, which may end on the next day. */
export function TimeRanges({
  input,
  placeholder = '请选择',
  ...props
}: FormFieldProps<TimeRange[]>) {
  // An empty value shows no rows; the button then adds the first one.
  const ranges = input.value || []
  // Undefined while a point is missing, which shows as '-'. Ten minutes are 1/6 of an hour and
  // show as 0.2.
  const duration = durationOf(ranges)
  // The boxes share the field's `input` but get an empty `meta`, so the state of the whole field
  // isn't repeated at each box.
  const box = { input, meta: {}, placeholder }
  // Replaces one end of one range and keeps the rest. With place 1 and `{ endTime: ['today', 17,
  // 30] }`, only the end of the second range changes.
  const setPoint = (place: number, point: Partial<TimeRange>) =>
    input.onChange(ranges.map((range, i) => (i === place ? { ...range, ...point } : range)))

  return (
    <FieldBlock {...props} markAfter>
      {ranges.map(({ startTime, endTime }, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the ranges have no id
        <View key={place} style={styles.row}>
          <PointBox
            {...box}
            label={`时间段${place + 1}开始`}
            point={startTime}
            onPick={(point) => setPoint(place, { startTime: point })}
          />
          <Text style={styles.text}>至</Text>
          <PointBox
            {...box}
            label={`时间段${place + 1}结束`}
            point={endTime}
            onPick={(point) => setPoint(place, { endTime: point })}
          />
        </View>
      ))}
      <View style={styles.foot}>
        <TextButton
          type="primary"
          text={ranges.length > 1 ? '删除时间段' : '添加时间段'}
          onPress={() =>
            input.onChange(ranges.length > 1 ? ranges.slice(0, 1) : [...ranges, NO_RANGE])
          }
        />
        <Text style={styles.text}>时长：{duration?.toFixed(1) ?? '-'}小时</Text>
      </View>
    </FieldBlock>
  )
}

type PointBoxProps = FormFieldProps & { point: TimePoint; onPick: (point: TimePoint) => void }

function PointBox({ point, onPick, ...props }: PointBoxProps) {
  // The sheet is mounted only while it is open, so it starts from the current point each time.
  const [isOpen, setOpen] = useState(false)
  return (
    <>
      <PickerField
        {...props}
        labelConfig={{ labelPosition: 'none' }}
        mTop={0}
        style={styles.box}
        icon="clock"
        text={pointText(point)}
        onOpen={() => setOpen(true)}
      />
      {isOpen && (
        <WheelSheet
          title="请选择"
          columns={treeColumns(DAYS)}
          path={point}
          onConfirm={onPick}
          onClose={() => setOpen(false)}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  box: { flex: 1 },
  foot: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 8 },
  text: { ...theme.text.normal, color: theme.slate },
})
