/** The record or list that a JSON text holds. Nothing for a broken text, or one of another kind. */
export function getJsonParse(text: unknown): object | undefined {
  if (typeof text !== 'string') return undefined
  try {
    const value = dropNulls(JSON.parse(text))
    return typeof value === 'object' ? (value as object) : undefined
  } catch {
    return undefined
  }
}

/** The same where the reader knows whether it is a list; the fallback says so, too. */
export function parseJson<Value extends object>(text: unknown, fallback: Value): Value {
  const value = getJsonParse(text)
  return value && Array.isArray(value) === Array.isArray(fallback) ? (value as Value) : fallback
}

/** The JSON text of a record or a list; an empty one for anything else. */
export const getJsonString = (value: unknown) =>
  typeof value === 'object' && value !== null ? JSON.stringify(value) : ''

/**
 * The server writes null where it has no value, also in the texts that it keeps: nobody else meets
 * one. Lists keep their places.
 */
export function dropNulls(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(dropNulls)
  if (typeof value !== 'object' || value === null) return value ?? undefined
  const entries = Object.entries(value).flatMap(([name, entry]) =>
    entry === null ? [] : [[name, dropNulls(entry)]],
  )
  return Object.fromEntries(entries)
}
