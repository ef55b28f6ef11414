import dayjs from 'dayjs'

/** A time of the server, which is written in several ways. */
export function formatDate(time = ''): string {
  const date = dayjs(time)
  return time && date.isValid() ? date.format('YYYY-MM-DD HH:mm:ss') : time || '--'
}
