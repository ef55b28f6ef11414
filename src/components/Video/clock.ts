const twoDigits = (count: number) => String(count).padStart(2, '0')

/** Seconds as "62:05": minutes don't become hours. */
export function clock(seconds: number) {
  const whole = Math.round(seconds)
  return `${twoDigits(Math.floor(whole / 60))}:${twoDigits(whole % 60)}`
}
