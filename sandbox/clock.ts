import dayjs from 'dayjs'

let minutesAhead = 0

/** The time of the local platform. It decides when meetings, exams and the examiners' QR codes end. */
export const now = () => dayjs().add(minutesAhead, 'minute')

/** Sets the platform's time ahead of the real time, so that tests don't have to wait. */
export function setClockAhead(minutes: number) {
  minutesAhead = minutes
}
