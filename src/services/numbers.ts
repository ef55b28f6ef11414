/** A copy of a record with the named fields as numbers: the server may write them as texts. */
export function withNumbers<Value extends object>(
  record: Value,
  names: readonly (keyof Value)[],
): Value {
  const present = names.filter((name) => record[name] !== undefined)
  const numbers = present.map((name) => [name, Number(record[name])])
  return { ...record, ...Object.fromEntries(numbers) }
}
