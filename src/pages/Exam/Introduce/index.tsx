/*
 * Shows the deadline and the instructions before an exam, then sends the candidate on to it.
 * Everything shown comes from the route's parameters, and the button passes the same values to the
 * next screen, which replaces this one.
 */
import dayjs from 'dayjs'
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Picture } from '@/components/Icon/Picture'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { DeadlineTime } from './DeadlineTime'

/** What a candidate should know before she begins. */
export function Introduce({ route, navigation }: ScreenProps<ExamScreens, 'Introduce'>) {
  const { id, meetId, name, testEndDate, type, startType, tip } = route.params
  // Without the fallback, a missing end date would reach dayjs as undefined, which means the
  // current time, and the page would show now as the deadline. An invalid date hides the whole
  // deadline block.
  const deadline = dayjs(testEndDate ?? '')

  // `replace` takes this page off the stack, so going back from the exam doesn't lead here again.
  // With a `startType` the QR code screen comes first and receives it along with the name.
  function start() {
    if (startType) navigation.replace('Qrcode', { id, meetId, name, type, startType })
    else navigation.replace('ExamDetail', { id, meetId, type })
  }
  return (
    <>
      <ScrollView style={styles.page} contentContainerStyle={styles.content}>
        <Picture name="empty" size={188} />
        {deadline.isValid() && (
          <>
            <Text style={styles.text}>本次考核截止时间</Text>
            <Text style={styles.date}>{deadline.format('YYYY年MM月DD日')}</Text>
            <DeadlineTime time={deadline} />
          </>
        )}
        <Text style={[styles.text, styles.notice]}>{tip?.replaceAll('index', '\n') || NOTICE}</Text>
      </ScrollView>
      <SubmitBar label="准备好了，开始考试" submit={start} />
    </>
  )
}

/**
 * Stands in for a missing or empty `tip`. In a `tip`, the word "index" marks a line break, while
 * this text has a real one.
 */
const NOTICE = '考核时间结束系统将自动交卷，\n请考生在规定时间内认真完成作答。'

const styles = StyleSheet.create({
  page: { backgroundColor: theme.white },
  content: { alignItems: 'center', gap: 12, padding: 20 },
  text: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  date: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  notice: { marginTop: 12, lineHeight: 24 },
})
