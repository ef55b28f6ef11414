/*
 * Serves as the common page for statistics laid out as a grid. The caller supplies the request,
 * the export and the columns; this component keeps the range of days, passes it to both requests
 * and shows the grid or a notice.
 */
import { Notice } from '@/components/Notice'
import { useRecord } from '@/hooks/useRecord'
import type { RequestAction } from '@/services/request'
import type { StatisticsRange } from '@/services/schedule/statistics'
import { useDispatch } from '@/store'
import { DateRange } from '../components/DateRange'
import { type Column, StatisticsGrid } from '../components/StatisticsGrid'
import { useRange } from '../components/useRange'
import { ExportBar } from './ExportBar'

/**
 * `Row` ties the functions together: a column can read only what `load` delivers. `columnsOf` gets
 * the rows because columns may depend on the answer, and it must cope with an empty array.
 */
type WardStatisticsProps<Row> = {
  name: string
  load: (range: StatisticsRange) => RequestAction<Row[]>
  send: (range: StatisticsRange & { email: string }) => RequestAction<unknown>
  columnsOf: (rows: Row[]) => Column<Row>[]
  linesOf?: (row: Row) => number
}

/** Statistics of a range of days, with a row for each nurse. */
export function WardStatistics<Row extends { userId: string; userName: string }>({
  name,
  load,
  send,
  columnsOf,
  linesOf,
}: WardStatisticsProps<Row>) {
  const dispatch = useDispatch()
  // Renamed because the `name` prop is already the title used for the export.
  const { range, setRange, name: rangeName } = useRange()
  const { record: rows, ...loading } = useRecord(
    rangeName,
    () => dispatch(load(range)),
    '统计加载失败',
  )
  return (
    <>
      <DateRange range={range} setRange={setRange} />
      {rows ? (
        <StatisticsGrid
          rows={rows}
          keyOf={({ userId }) => userId}
          nameOf={({ userName }) => userName}
          columns={columnsOf(rows)}
          linesOf={linesOf}
        />
      ) : (
        <Notice {...loading} />
      )}
      <ExportBar name={name} send={(email) => dispatch(send({ ...range, email }))} />
    </>
  )
}
