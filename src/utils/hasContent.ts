/** Whether a value is a text, a list or a record with something in it. Numbers and marks are none. */
export const hasContent = (value: unknown) =>
  typeof value === 'string'
    ? value !== ''
    : typeof value === 'object' && value !== null && Object.keys(value).length > 0
