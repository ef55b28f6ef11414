/*
 * Turns the raw fields of a battle room into the texts and colours that screens show.
 */
import dayjs from 'dayjs'
import { theme } from '@/components/theme'
import type { BattleRoomRecord, RoomStatus } from '@/services/battleRoom'
import { questionTypeNames } from './questions'

type Look = { text: string; color: string; tag: { color: string; backgroundColor: string } }

/**
 * The mapped type demands an entry for each RoomStatus, so a new status fails to compile until it
 * has a look.
 */
export const roomStatuses: { [status in RoomStatus]: Look } = {
  WAITING: {
    text: '等待中',
    color: theme.primaryColor,
    tag: { color: '#FF6B35', backgroundColor: '#FFF0EB' },
  },
  IN_PROGRESS: {
    text: '进行中',
    color: theme.primaryColor,
    tag: { color: theme.primaryColor, backgroundColor: '#E6F7F7' },
  },
  FINISHED: {
    text: '已结束',
    color: '#A5AEC1',
    tag: { color: '#ADB5BD', backgroundColor: '#F8F9FA' },
  },
}

export const battleTypeName = ({ questionType = '' }: BattleRoomRecord) =>
  questionTypeNames[questionType] ?? '题目'

/**
 * If either time is missing, that empty value is returned instead of a text. The end is written
 * without its year.
 */
export const battleTime = ({ startTime, endTime }: BattleRoomRecord) =>
  startTime &&
  endTime &&
  `${dayjs(startTime).format('YYYY/MM/DD HH:mm')} - ${dayjs(endTime).format('MM/DD HH:mm')}`
