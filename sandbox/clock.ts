import dayjs from 'dayjs'

let minutesAhead = 0

/** The time of the local platform. Meetings, exams and codes end by it. */
export const now = () => dayjs().add(minutesAhead, 'minute')

/** Sets the platform's time ahead of the real time, so that tests don't have to wait. */
export function setClockAhead(minutes: number) {
  minutesAhead = minutes
}
