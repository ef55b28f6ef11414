/** Checks the text of a setting, and converts it. */
export interface Format<T> {
  expected: string
  /** Returns undefined if the text isn't as `expected` describes. */
  read: (text: string) => T | undefined
  /** The test servers have a value of their own, in the PELURA_TEST_ variant of the setting. */
  hasTestVariant?: boolean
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

/** Reads an object from JSON. An empty text gives `none`. `isComplete` may throw if fields are missing. */
export const json = <T, None>(
  expected: string,
  none: None,
  isComplete: (value: T) => boolean,
): Format<T | None> => ({
  expected,
  read: (value) => {
    if (value === '') return none
    try {
      const record: T = JSON.parse(value)
      return isComplete(record) ? record : undefined
    } catch {
      return undefined
    }
  },
})

export const withTestVariant = <T>(format: Format<T>): Format<T> => ({
  ...format,
  hasTestVariant: true,
})
