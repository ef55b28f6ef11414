import dayjs from 'dayjs'
import { validators } from '@/utils/validators'

export type RoomValues = {
  roomName?: string
  maxMembers?: string
  questionTag?: string
  questionType?: string
  questionCount?: string
  timeLimit?: number
  startTime?: string
  endTime?: string
}

const isCount = (text?: string) => validators.digits(text) && Number(text) > 0

const isPast = (time?: string) => !!time && dayjs(time).isBefore(dayjs())

export function findMistakes(values: RoomValues) {
  const { startTime, endTime } = values
  // The times may have passed since the user chose them: the form keeps its values for days.
  const isOver = isPast(endTime)
  const again = isOver && isPast(startTime) && '开始时间已过，请重新选择'
  return {
    roomName: values.roomName?.trim() ? undefined : '请输入房间名称',
    maxMembers: isCount(values.maxMembers) ? undefined : '请输入参与人数',
    questionTag: values.questionTag ? undefined : '请选择题库',
    questionCount: isCount(values.questionCount) ? undefined : '请输入题目数量',
    timeLimit: values.timeLimit ? undefined : '请选择答题时长',
    startTime: startTime ? again || undefined : '请选择开始时间',
    endTime: endTime ? (isOver ? '结束时间已过，请重新选择' : undefined) : '请选择结束时间',
  }
}
