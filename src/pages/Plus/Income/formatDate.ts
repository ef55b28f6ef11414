import dayjs from 'dayjs'

/** The server writes times in several formats. */
export function formatDate(time = ''): string {
  const date = dayjs(time)
  return time && date.isValid() ? date.format('YYYY-MM-DD HH:mm:ss') : time || '--'
}
