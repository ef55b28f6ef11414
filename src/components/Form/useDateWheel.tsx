import type { Dayjs } from 'dayjs'
import { useState } from 'react'
import { type DateType, dateWheel } from './sheets/dates'
import { WheelSheet } from './sheets/WheelSheet'

/** A wheel for dates and times. The component that calls `open` also renders `sheet`. */
export function useDateWheel(title: string, onPick: (date: Dayjs) => void) {
  const [wheel, setWheel] = useState<ReturnType<typeof dateWheel>>()
  return {
    open: (type: DateType, start: Dayjs, min?: Dayjs, max?: Dayjs) =>
      setWheel(dateWheel(type, start, min, max)),
    sheet: wheel && (
      <WheelSheet
        title={title}
        {...wheel}
        confirmText="完成"
        onConfirm={(path) => onPick(wheel.dateAt(path))}
        onClose={() => setWheel(undefined)}
      />
    ),
  }
}
