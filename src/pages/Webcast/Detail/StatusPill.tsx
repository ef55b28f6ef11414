/*
 * Turns the phase of a meeting into a coloured tag, by looking up its text, type and background in
 * one table.
 */
import { StyleSheet } from 'react-native'
import { Tag, type TagType } from '@/components/Tag'
import type { MeetPhase } from '@/services/meet/types'

/**
 * The order within an entry must match the destructuring in `StatusPill`. Phases may be missing
 * here.
 */
const phases: { [phase in MeetPhase]?: [text: string, type: TagType, background: string] } = {
  JOIN_NOT_START: ['报名未开始', 'danger', '#FEE5E9'],
  JOIN_START: ['报名进行中', 'warn', '#FFE8DC'],
  MEETING_NOT_START: ['直播未开始', 'primary', '#D9ECFF'],
  MEETING_ON: ['直播进行中', 'success', '#CCF5F5'],
  MEETING_ON_JOIN: ['直播进行中', 'success', '#CCF5F5'],
  MEETING_END: ['报名已结束', 'info', '#F2F4F8'],
}

/** The phase of the meeting that the webcast belongs to. */
export function StatusPill({ phase }: { phase?: MeetPhase }) {
  // Without a phase, or with one that has no entry, the empty array leaves all three values
  // undefined.
  const [text, type, backgroundColor] = (phase && phases[phase]) ?? []
  return <Tag text={text} type={type} backgroundColor={backgroundColor} style={styles.pill} />
}

const styles = StyleSheet.create({
  pill: {
    minWidth: 81,
    paddingVertical: 3,
    borderRadius: 12.5,
    fontWeight: 'bold',
    textAlign: 'center',
  },
})
