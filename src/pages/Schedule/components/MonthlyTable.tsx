import { StyleSheet, Text } from 'react-native'
import { useDialog } from '@/components/Modal/dialog'
import { TextButton } from '@/components/TextButton'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { MonthlyHoursRecord } from '@/services/schedule/statistics'
import { type Column, StatisticsGrid } from './StatisticsGrid'

type MonthlyTableProps = { rows: MonthlyHoursRecord[]; refresh: () => void }

export function MonthlyTable({ rows, refresh }: MonthlyTableProps) {
  const { navigate } = useNavigation()
  const edit = (item: MonthlyHoursRecord) =>
    navigate('Schedule', { screen: 'MonthlyStatisticsEdit', params: { item, onSuccess: refresh } })
  return (
    <StatisticsGrid
      rows={rows}
      keyOf={({ id }) => id}
      nameOf={({ userName }) => userName || '-'}
      linesOf={() => 2}
      columns={[
        ...COLUMNS,
        {
          title: '操作',
          cell: (row) => (
            <TextButton
              text="编辑"
              aria-label={`编辑${row.userName}`}
              style={styles.edit}
              onPress={() => edit(row)}
            />
          ),
        },
      ]}
    />
  )
}

const COLUMNS: Column<MonthlyHoursRecord>[] = [
  { title: '小时数', cell: ({ normalHours = '-' }) => normalHours },
  { title: '加班天数', cell: ({ overtimeDays = '-' }) => overtimeDays },
  { title: '拖班小时数', cell: ({ delayedHours = '-' }) => delayedHours },
  { title: '周末连上', cell: ({ consecutiveWeekendCount = '-' }) => consecutiveWeekendCount },
  {
    title: '请假类型和天数',
    width: 120,
    cell: (row) => <Remark title="请假类型和天数" text={row.vacationRemark} />,
  },
  { title: '应上小时数', cell: ({ requiredHours = '-' }) => shortened(requiredHours) },
  { title: '备注', width: 120, cell: (row) => <Remark title="备注" text={row.remark} /> },
]

const shortened = (hours: number | string) =>
  typeof hours === 'number' && !Number.isInteger(hours) ? hours.toFixed(1) : hours

function Remark({ title, text }: { title: string; text?: string }) {
  const { showAlert } = useDialog()
  if (!text || text === '-') return <Text style={styles.text}>-</Text>
  return (
    <Touch onPress={() => showAlert({ title, info: text, infoAlign: 'left', okText: '知道了' })}>
      <Text numberOfLines={2} style={styles.text}>
        {text}
      </Text>
    </Touch>
  )
}

const styles = StyleSheet.create({
  edit: { ...theme.text.normal, color: '#1890ff' },
  text: { ...theme.text.small, color: theme.black },
})
