/*
 * Shows the hours of one month and lets the user switch months, have the figures computed again
 * and send the report by mail. The chosen month drives all of this: the range for the three
 * requests is derived from it on each render, and it is the key under which the rows are loaded.
 * Recalculation ends by loading the rows again, and the table receives the same reload function
 * for its own changes.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { getMonthOptions } from '@/components/Calendar/weeks'
import { Empty } from '@/components/Empty'
import { PickerTrigger } from '@/components/Form/PickerTrigger'
import { Icon } from '@/components/Icon'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import {
  exportMonthlyHoursReport,
  getMonthlyHoursReport,
  recalculateMonthlyHoursReport,
} from '@/services/schedule/statistics'
import { useDispatch } from '@/store'
import { lastOfMonth, today } from '@/utils/days'
import { MonthlyTable } from './MonthlyTable'
import { useEmailExport } from './useEmailExport'

/** The hours of a month. The server computes them, and the user can correct them. */
export function MonthlyReport() {
  const dispatch = useDispatch()
  const { ask } = useDialog()
  const exportByMail = useEmailExport()
  // The first seven characters of a day such as 2024/03/05 become 2024-03, the form that the
  // picker's value uses, too. The function runs only for the first render.
  const [month, setMonth] = useState(() => today().slice(0, 7).replace('/', '-'))
  // Turns the month back into a day with slashes: 2024-03 gives 2024/03/01, from which the end of
  // the range is computed.
  const start = `${month.replace('-', '/')}/01`
  const range = { rangeStartDate: start, rangeEndDate: lastOfMonth(start) }
  const { record: rows, ...loading } = useRecord(
    month,
    () => dispatch(getMonthlyHoursReport(range)),
    '获取数据失败',
  )

  // The reload is awaited as part of the submission, so the button stays busy until the reload has
  // settled, too.
  const recalculation = useSubmit(async () => {
    await dispatch(recalculateMonthlyHoursReport(range))
    toast.show('重新计算成功')
    await loading.reload()
  }, '重新计算失败')

  // Nothing is sent unless the user confirms the dialog.
  async function recalculate() {
    const info = '确定要重新计算该月份的统计数据吗？'
    if (await ask({ title: '重新计算', info })) recalculation.submit()
  }

  const sendByMail = () =>
    exportByMail({
      title: '导出月度小时数报表',
      // The range is the one from the render in which the button was pressed, so the mail covers
      // the month shown at that moment.
      send: (email) => dispatch(exportMonthlyHoursReport({ ...range, email })),
      done: '已发送到邮箱！',
    })

  // No rows and an empty array are different cases: the first shows the state of loading, the
  // second a month without data. The picker has two levels, year and month. Only the second is
  // stored, as it contains the year, and a choice without it keeps the present month.
  return (
    <>
      <View style={styles.head}>
        <PickerTrigger
          dict={getMonthOptions()}
          value={[Number(month.slice(0, 4)), month]}
          pickerTitle="选择年月"
          style={styles.month}
          onChange={([, chosen]) => chosen && setMonth(String(chosen))}
        >
          <Text style={styles.monthName}>{`${month.replace('-', '年')}月`}</Text>
          <Icon name="down" size={14} />
        </PickerTrigger>
        <Button
          size="mini"
          label="重新计算"
          disabled={recalculation.isBusy}
          loading={recalculation.isBusy}
          style={styles.button}
          labelStyle={styles.buttonLabel}
          onPress={recalculate}
        />
      </View>
      {!rows ? (
        <Notice {...loading} />
      ) : rows.length ? (
        <MonthlyTable rows={rows} refresh={loading.reload} />
      ) : (
        <Empty />
      )}
      <SubmitBar label="导出月度小时数报表" submit={sendByMail} />
    </>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    backgroundColor: theme.white,
  },
  month: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 4 },
  monthName: { ...theme.text.large, color: theme.black },
  button: { borderWidth: 0, backgroundColor: theme.warnColor },
  buttonLabel: { color: theme.white },
})
