/*
 * Lays out the statistics as tabs. The monthly report and the working hours have components of
 * their own; the other four share `WardStatistics` and differ in their requests and columns. Where
 * the types vary by department, the columns are built from the first row of the answer.
 */
import {
  exportClassTypeList,
  exportExpectTypeList,
  exportOvertimeList,
  exportVacationList,
  getClassesList,
  getExpectationList,
  getHolidayList,
  getOvertimeList,
} from '@/services/schedule/statistics'
import { MonthlyReport } from '../components/MonthlyReport'
import { ScheduleTabs } from '../components/ScheduleTabs'
import { ManHourStatistics } from './ManHourStatistics'
import { WardStatistics } from './WardStatistics'

/** The department's statistics, with a row for each nurse. */
export const Summary = () => (
  <ScheduleTabs
    items={[
      { key: '6', label: '月度', children: <MonthlyReport /> },
      { key: '1', label: '工时', children: <ManHourStatistics /> },
      {
        key: '2',
        label: '班次',
        children: (
          <WardStatistics
            name="班次"
            load={getClassesList}
            send={exportClassTypeList}
            columnsOf={([first]) =>
              (first?.typeList ?? []).map(({ name }, place) => ({
                title: name,
                // The titles come from the first nurse and the cells are matched by position, so
                // the rows must list their types in the same order. The second column reads
                // `typeList[1]` of each nurse; a shorter list leaves the cell blank. Without rows
                // there are no columns.
                cell: ({ typeList }) => typeList[place]?.num,
              }))
            }
          />
        ),
      },
      {
        key: '3',
        label: '加扣班',
        children: (
          <WardStatistics
            name="加扣班"
            load={getOvertimeList}
            send={exportOvertimeList}
            columnsOf={() => [
              { title: '加扣班（小时）', cell: ({ total }) => total },
              { title: '加班（小时）', cell: ({ add }) => add },
              { title: '扣班（小时）', cell: ({ minus }) => minus },
            ]}
          />
        ),
      },
      {
        key: '4',
        label: '请假',
        children: (
          <WardStatistics
            name="请假"
            load={getHolidayList}
            send={exportVacationList}
            linesOf={({ typeList }) => typeList.length}
            columnsOf={() => [
              { title: '总时长', cell: ({ manHour }) => manHour },
              {
                title: '假期类型',
                width: 110,
                // Each leave takes one line: the entries 事假 with 8 and 病假 with 4 become "事假:8时"
                // and "病假:4时" below each other. `linesOf` returns the same count, 2 in this case,
                // so it has to change together with this text.
                cell: ({ typeList }) =>
                  typeList
                    .map(({ vacationName, manHour }) => `${vacationName}:${manHour}时`)
                    .join('\n'),
              },
              { title: '天数', cell: ({ dayNum }) => dayNum },
            ]}
          />
        ),
      },
      {
        key: '5',
        label: '期望排班',
        children: (
          <WardStatistics
            name="期望排班"
            load={getExpectationList}
            send={exportExpectTypeList}
            columnsOf={([first]) => [
              { title: '通过总数', cell: ({ passCount }) => passCount },
              ...(first?.typeList ?? []).map(({ typeName }, place) => ({
                title: typeName,
                // Matched by position as in the shift tab, but behind a fixed column, so `place` 0
                // is the second column. `first` is undefined for an empty answer, hence
                // `NonNullable` to get the type of a row.
                cell: ({ typeList }: NonNullable<typeof first>) => typeList[place]?.num,
              })),
            ]}
          />
        ),
      },
    ]}
  />
)
