/** Splits ids or names that the server joins by ",". A single id may be a number. */
export const splitByComma = (text: string | number): string[] =>
  String(text)
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean)
