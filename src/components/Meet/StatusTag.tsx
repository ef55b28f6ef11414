/*
 * Shows the phase of a meeting as a tag, with its text from `meetStatusText` and its look from the
 * table below. Without a status there is no tag.
 */
import type { MeetPhase } from '@/services/meet/types'
import { Tag, type TagType } from '../Tag'
import { theme } from '../theme'
import { meetStatusText } from './status'

/**
 * The `Record` type demands an entry for each `MeetPhase`.
 */
const types: Record<MeetPhase, TagType> = {
  JOIN_NOT_START: 'danger',
  JOIN_START: 'warn',
  JOIN_END: 'info',
  MEETING_NOT_START: 'primary',
  MEETING_ON: 'success',
  MEETING_ON_JOIN: 'success',
  MEETING_END: 'info',
}

type StatusTagProps = {
  status?: MeetPhase
  /** For a tag on top of a picture. */
  isOpaque?: boolean
}

export const StatusTag = ({ status, isOpaque }: StatusTagProps) =>
  status && (
    <Tag
      text={meetStatusText[status]}
      type={types[status]}
      backgroundColor={isOpaque ? theme.white : undefined}
    />
  )
