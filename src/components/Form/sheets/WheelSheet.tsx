import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Sheet, SheetBar } from '../../Modal/Sheet'
import { theme } from '../../theme'
import { ROW_HEIGHT, WHEEL_HEIGHT, WheelColumn } from './WheelColumn'
import { type Columns, pathOf, type WheelPath } from './wheel'

type WheelProps = {
  title: string
  columns: Columns
  /** Where the wheel starts. */
  path: WheelPath
  confirmText?: string
  onConfirm: (path: WheelPath) => void
  onClose: () => void
}

/** A wheel in a sheet. Nothing is stored before the user confirms it. */
export const WheelSheet = (props: WheelProps) => (
  <Sheet label={props.title} onClose={props.onClose}>
    <Wheel {...props} />
  </Sheet>
)

function Wheel({ title, columns: columnsAt, path: start, onConfirm, ...props }: WheelProps) {
  const [path, setPath] = useState(start)
  const columns = columnsAt(path)

  // The columns after the turned one remember the value that the user has chosen: on the way from 31 January
  // to March, the wheel shows 28 February, but then 31 March.
  const turn = (place: number, value: WheelPath[number]) =>
    setPath((old) => [...pathOf(columnsAt(old)).slice(0, place), value, ...old.slice(place + 1)])

  function confirm() {
    onConfirm(pathOf(columns))
    props.onClose()
  }

  return (
    <>
      <SheetBar title={title} onConfirm={confirm} {...props} />
      <View style={styles.wheel}>
        <View style={styles.band} />
        {columns.map(({ key, ...column }, place) => (
          <WheelColumn key={key} {...column} onTurn={(value) => turn(place, value)} />
        ))}
        <View pointerEvents="none" style={[styles.fade, styles.above]} />
        <View pointerEvents="none" style={[styles.fade, styles.below]} />
      </View>
    </>
  )
}

const MIDDLE = (WHEEL_HEIGHT - ROW_HEIGHT) / 2

const styles = StyleSheet.create({
  wheel: { height: WHEEL_HEIGHT, flexDirection: 'row', marginHorizontal: 16, marginBottom: 16 },
  band: {
    position: 'absolute',
    top: MIDDLE,
    width: '100%',
    height: ROW_HEIGHT,
    borderRadius: 8,
    backgroundColor: theme.backgroundColor,
  },
  fade: {
    position: 'absolute',
    width: '100%',
    height: MIDDLE,
    backgroundColor: 'rgba(255, 255, 255, 0.6)',
  },
  above: { top: 0 },
  below: { bottom: 0 },
})
