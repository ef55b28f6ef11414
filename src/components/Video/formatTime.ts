const twoDigits = (count: number) => String(count).padStart(2, '0')

/** Returns a text such as "62:05", without hours. */
export function formatTime(seconds: number) {
  const whole = Math.round(seconds)
  return `${twoDigits(Math.floor(whole / 60))}:${twoDigits(whole % 60)}`
}
