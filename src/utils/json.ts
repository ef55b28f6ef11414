/** Parses a JSON text that holds a record or a list. Returns undefined for anything else. */
export function getJsonParse(text: unknown): object | undefined {
  if (typeof text !== 'string') return undefined
  try {
    const value = dropNulls(JSON.parse(text))
    return typeof value === 'object' ? (value as object) : undefined
  } catch {
    return undefined
  }
}

/** Parses a JSON text that should hold a list if `fallback` is one, and otherwise a record. */
export function parseJson<Value extends object>(text: unknown, fallback: Value): Value {
  const value = getJsonParse(text)
  return value && Array.isArray(value) === Array.isArray(fallback) ? (value as Value) : fallback
}

/** The JSON text of a record or a list; an empty one for anything else. */
export const getJsonString = (value: unknown) =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : ''

/**
 * Removes the nulls that the server sends for missing values, so that the app only has to check for
 * undefined. A null in a list becomes undefined, and the other entries keep their index.
 */
export function dropNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(dropNulls)
  if (typeof value !== 'object' || value === null) return value ?? undefined
  const entries = Object.entries(value).flatMap(([name, entry]) =>
    entry === null ? [] : [[name, dropNulls(entry)]],
  )
  return Object.fromEntries(entries)
}
