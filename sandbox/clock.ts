import dayjs from 'dayjs'

let minutesAhead = 0

/** The platform's time, by which meetings, papers and codes end. */
export const now = () => dayjs().add(minutesAhead, 'minute')

/** Sets the platform's time ahead of the world's, to see what ends. */
export function setAhead(minutes: number) {
  minutesAhead = minutes
}
