import dayjs from 'dayjs'

/** The server writes times in several formats. Returns "" for one that isn't valid. */
export function formatPayTime(time = ''): string {
  const [year, month, day, hour = '0', minute = '0'] = time.split(/\D+/)
  const date = dayjs(`${year}/${month}/${day} ${hour}:${minute}`)
  return day && date.isValid() ? date.format('YYYY-MM-DD HH:mm') : ''
}
