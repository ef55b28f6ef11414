/*
 * Makes an inbox of 25 messages by repeating six texts. Each call builds new objects, so marking a
 * message as read in one inbox leaves others alone.
 */
import dayjs from 'dayjs'
import type { NoticeMessage } from '@/services/user'

const texts = [
  ['system', '您的课程《护理科研选题》已更新第 6 节，欢迎继续学习。'],
  ['server', '您有一个新的上门护理订单待确认，请在两小时内处理。'],
  ['custom', '护理部提醒：本月三基考试将于周五开放，请合理安排时间。'],
  ['system', '您报名的会议即将开始，请提前十分钟进入会场签到。'],
  ['mail', '感谢您参与满意度调查，您的建议我们已经收到。'],
  ['server', '患者已对您的上门服务作出评价，快去看看吧。'],
] as const

/** The messages of a new user: enough for two pages. */
export const newInbox = (): NoticeMessage[] =>
  Array.from({ length: 25 }, (_, i) => {
    const [msgType, content] = texts[i % texts.length] ?? texts[0]
    // Steps of nine hours, starting one hour ago, put the newest first.
    const fillDate = dayjs().subtract(i * 9 + 1, 'hour')
    return {
      id: `${i + 1}`,
      msgType,
      content,
      fillDate: fillDate.format('YYYY-MM-DD HH:mm:ss'),
      isRead: i > 3,
    }
  })
