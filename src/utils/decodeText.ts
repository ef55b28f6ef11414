/** Reads what was sent URI-encoded. A text that wasn't, such as "涨幅 50%", stays as it came. */
export function decodeText(text = ''): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
