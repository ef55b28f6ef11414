export type Fields = Record<string, string | number | boolean | undefined>

/** Fields as they stand in the query of an address, or in the body of a form. */
export const encodeFields = (fields: Fields): string =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&')
