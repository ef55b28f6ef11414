/** Copies only the named fields of a record, and leaves out those that are undefined. */
export function pick<Value extends object, Name extends keyof Value>(
  record: Value,
  names: readonly Name[],
): Pick<Value, Name> {
  const present = names.filter((name) => record[name] !== undefined)
  return Object.fromEntries(present.map((name) => [name, record[name]])) as Pick<Value, Name>
}
