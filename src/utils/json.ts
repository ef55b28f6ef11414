/** Reads a JSON text. One that is broken, or says another kind of value, gives the fallback. */
export function parseJson<Value>(text: unknown, fallback: Value): Value {
  if (typeof text !== 'string') return fallback
  try {
    const value = JSON.parse(text)
    return kindOf(value) === kindOf(fallback) ? value : fallback
  } catch {
    return fallback
  }
}

const kindOf = (value: unknown) =>
  value === null ? 'null' : Array.isArray(value) ? 'list' : typeof value
