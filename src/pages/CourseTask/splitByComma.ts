/** The ids or names that stand in one text, with "," between them. A single id may be a number. */
export const partsOf = (text: string | number): string[] =>
  String(text)
    .split(',')
    .map((part) => part.trim())
    .filter(Boolean)
