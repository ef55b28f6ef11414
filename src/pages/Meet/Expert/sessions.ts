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

/** The sessions in the order of the rows; in each of them, whoever begins first stands first. */
export function sessionsOf(rows: ExpertRow[]): Session[] {
  const sessions = new Map<string, Session>()
  for (const row of rows) {
    const { scheduleId: id, venueName: name, venueLocation: location, venueDate: time } = row
    const session = sessions.get(id) ?? { id, name, location, time, experts: [] }
    session.experts.push(row)
    sessions.set(id, session)
  }
  const start = ({ scheduleStartTime = '' }: ExpertRow) => scheduleStartTime
  return [...sessions.values()].map((session) => ({
    ...session,
    experts: session.experts.toSorted((a, b) => start(a).localeCompare(start(b))),
  }))
}

/** The day of a session as its chip names it: "05月12日". */
export const dayOf = ({ time = '' }: Session) =>
  time && dayjs(time.split(' ')[0]).format('MM月DD日')

export const daysOf = (sessions: Session[]) =>
  [...new Set(sessions.map(dayOf))].filter(Boolean).toSorted()
