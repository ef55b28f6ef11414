/** What the text of a setting should look like, and what it becomes. */
export interface Format<T> {
  expected: string
  /** Answers undefined for a text that doesn't look as `expected` says. */
  read: (text: string) => T | undefined
  /** The test set has a value of its own. */
  perSet?: boolean
}

export const text = (expected: string, pattern: RegExp): Format<string> => ({
  expected,
  read: (value) => (pattern.test(value) ? value : undefined),
})

export const optional = (format: Format<string>): Format<string> => ({
  ...format,
  read: (value) => (value === '' ? '' : format.read(value)),
})

export const list = (item: Format<string>): Format<string[]> => ({
  expected: `a list with commas of ${item.expected}`,
  read: (value) => {
    const parts = value.split(',').map((part) => part.trim())
    if (value === '') return []
    return parts.every((part) => item.read(part) !== undefined) ? parts : undefined
  },
})

/** A record in JSON, or `none` without a text. `isWhole` may throw for one that lacks fields. */
export const json = <T, None>(
  expected: string,
  none: None,
  isWhole: (value: T) => boolean,
): Format<T | None> => ({
  expected,
  read: (value) => {
    if (value === '') return none
    try {
      const record: T = JSON.parse(value)
      return isWhole(record) ? record : undefined
    } catch {
      return undefined
    }
  },
})

export const perSet = <T>(format: Format<T>): Format<T> => ({ ...format, perSet: true })
