import dayjs from 'dayjs'

/** The server writes times in several ways; "" where one can't be read. */
export function formatPayTime(time = ''): string {
  const [year, month, day, hour = '0', minute = '0'] = time.split(/\D+/)
  const date = dayjs(`${year}/${month}/${day} ${hour}:${minute}`)
  return day && date.isValid() ? date.format('YYYY-MM-DD HH:mm') : ''
}
