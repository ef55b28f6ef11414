import dayjs from 'dayjs'
import type { ExpertRow } from '@/services/meet/types'

export type Session = {
  id: string
  name?: string
  location?: string
  /** A date, sometimes followed by a time. */
  time?: string
  experts: ExpertRow[]
}

/**
 * Sessions whose ids are whole numbers come first, in ascending order. The others follow in the order of the
 * rows. The experts of a session are sorted by the time of their talks.
 */
export function sessionsOf(rows: ExpertRow[]): Session[] {
  // JavaScript keeps the keys of an object in exactly this order.
  const sessions: Record<string, Session> = {}
  for (const row of rows) {
    const { scheduleId: id, venueName: name, venueLocation: location, venueDate: time } = row
    const session = sessions[id] ?? { id, name, location, time, experts: [] }
    session.experts.push(row)
    sessions[id] = session
  }
  const start = ({ scheduleStartTime = '' }: ExpertRow) => scheduleStartTime
  return Object.values(sessions).map((session) => ({
    ...session,
    experts: [...session.experts].sort((a, b) => start(a).localeCompare(start(b))),
  }))
}

/** Returns a text such as "05月12日". */
export const dayOf = ({ time = '' }: Session) =>
  time && dayjs(time.split(' ')[0]).format('MM月DD日')

export const daysOf = (sessions: Session[]) =>
  [...new Set(sessions.map(dayOf))].filter(Boolean).sort()
