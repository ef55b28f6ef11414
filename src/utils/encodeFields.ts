export type Fields = Record<string, string | number | boolean | undefined>

/** Encodes fields for the query of a URL, or for the body of a request. */
export const encodeFields = (fields: Fields): string =>
  Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`)
    .join('&')
