import dayjs from 'dayjs'
import type { ExpertRow } from '@/services/meet/types'

/** A session of the programme, with those who appear in it. */
export type Session = {
  id: string
  name?: string
  location?: string
  /** A date, with or without a time behind it. */
  time?: string
  experts: ExpertRow[]
}

/**
 * Sessions whose ids are whole numbers stand in their order, all others behind them in that of the rows. In
 * each of them, whoever begins first stands first.
 */
export function sessionsOf(rows: ExpertRow[]): Session[] {
  // A record keeps its names in just this order.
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

/** The day of a session as its chip names it: "05月12日". */
export const dayOf = ({ time = '' }: Session) =>
  time && dayjs(time.split(' ')[0]).format('MM月DD日')

export const daysOf = (sessions: Session[]) =>
  [...new Set(sessions.map(dayOf))].filter(Boolean).sort()
