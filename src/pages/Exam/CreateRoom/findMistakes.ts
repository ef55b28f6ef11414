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

export const findMistakes = (values: RoomValues) => ({
  roomName: values.roomName?.trim() ? undefined : '请输入房间名称',
  maxMembers: isCount(values.maxMembers) ? undefined : '请输入参与人数',
  questionTag: values.questionTag ? undefined : '请选择题库',
  questionCount: isCount(values.questionCount) ? undefined : '请输入题目数量',
  timeLimit: values.timeLimit ? undefined : '请选择答题时长',
  startTime: values.startTime ? undefined : '请选择开始时间',
  endTime: values.endTime ? undefined : '请选择结束时间',
})
