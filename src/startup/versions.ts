/** "3.10" is newer than "3.9.2", and "3.1.0" isn't newer than "3.1". */
export function isNewer(version: unknown, than: unknown): boolean {
  if (typeof version !== 'string' || typeof than !== 'string') return false
  const numbers = numbersOf(version)
  const others = numbersOf(than)
  for (let place = 0; place < Math.max(numbers.length, others.length); place += 1) {
    const difference = (numbers[place] ?? 0) - (others[place] ?? 0)
    // A part that isn't a number gives NaN here, and is skipped.
    if (difference) return difference > 0
  }
  return false
}

const numbersOf = (version: string) =>
  version.split('.').map((part) => (part ? Number.parseInt(part, 10) : 0))
