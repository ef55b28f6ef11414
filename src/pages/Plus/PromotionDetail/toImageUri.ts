const FIELDS = [
  ...['image', 'base64', 'img', 'qrcodeImg'],
  ...['miniProgramShareQrcode', 'miniProgramShareLink', 'url', 'link'],
]

function encode(bytes: Uint8Array): string {
  let text = ''
  for (const byte of bytes) text += String.fromCharCode(byte)
  return btoa(text)
}

/**
 * Returns an address for a picture. The server sends the picture as bytes, as Base64 text or as a link,
 * either alone or in a field of an object.
 */
export function toImageUri(value: unknown): string {
  if (value instanceof ArrayBuffer) {
    return value.byteLength ? `data:image/png;base64,${encode(new Uint8Array(value))}` : ''
  }
  if (typeof value === 'string') {
    const text = value.trim()
    if (!text || /^(https?:|data:image|file:)/i.test(text)) return text
    return `data:image/png;base64,${text.replace(/\s/g, '')}`
  }
  if (typeof value !== 'object' || value === null) return ''
  const record = value as Record<string, unknown>
  return toImageUri(FIELDS.map((field) => record[field]).find(Boolean))
}
