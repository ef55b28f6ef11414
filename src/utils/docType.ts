const KINDS = {
  Excel: ['xls', 'xlsx'],
  Word: ['doc', 'docx'],
  PPT: ['ppt', 'pptx'],
  PDF: ['pdf'],
  Image: ['jpg', 'jpeg', 'png', 'gif'],
}

/** What kind of document a file is, else its extension; false for a name that ends without one. */
export function getDocType(fileName?: string): string | false {
  const extension = fileName?.split('.').pop()?.toLowerCase()
  if (!extension) return false
  const kind = Object.entries(KINDS).find(([, extensions]) => extensions.includes(extension))
  return kind?.[0] ?? extension
}
