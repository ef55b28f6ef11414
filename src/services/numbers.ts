/** Converts the named fields to numbers: the server may send them as strings. */
export function withNumbers<Value extends object>(
  record: Value,
  names: readonly (keyof Value)[],
): Value {
  const present = names.filter((name) => record[name] !== undefined)
  const numbers = present.map((name) => [name, Number(record[name])])
  return { ...record, ...Object.fromEntries(numbers) }
}
