import { StyleSheet, Text } from 'react-native'
import { theme } from '@/components/theme'
import type { MeetPhase } from '@/services/meet.types'

const tags: Record<MeetPhase, [text: string, type: keyof typeof theme.typeColor]> = {
  JOIN_NOT_START: ['报名未开始', 'danger'],
  JOIN_START: ['报名进行中', 'warn'],
  JOIN_END: ['报名截止', 'info'],
  MEETING_NOT_START: ['会议未开始', 'primary'],
  MEETING_ON: ['会议进行中', 'success'],
  MEETING_ON_JOIN: ['会议进行中', 'success'],
  MEETING_END: ['会议已结束', 'info'],
}

/** How far a meeting is. */
export function StatusTag({ status }: { status?: MeetPhase }) {
  const tag = status && tags[status]
  if (!tag) return null
  const [text, type] = tag
  const { bg, text: color } = theme.typeColor[type]
  return <Text style={[styles.tag, { backgroundColor: bg, color }]}>{text}</Text>
}

const styles = StyleSheet.create({
  tag: {
    ...theme.text.small,
    paddingHorizontal: 10,
    borderRadius: 8,

    overflow: 'hidden',
  },
})
