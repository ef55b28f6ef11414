/** Decodes a URI-encoded text. One that isn't encoded, such as "涨幅 50%", is returned unchanged. */
export function decodeText(text = ''): string {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}
