/** Whether a value is a text, list or record that isn't empty. Numbers and booleans have no content. */
export const hasContent = (value: unknown) =>
  typeof value === 'string'
    ? value !== ''
    : typeof value === 'object' && value !== null && Object.keys(value).length > 0
