import { decodeText } from '@/utils/decodeText'
import { getFileType } from '@/utils/docType'

/** What is known about a file before it is uploaded. */
type FileFacts = { uri?: string; name?: string; type?: string }

/** The usual entries of `accept`, with their name for the user and the kinds of files that they accept. */
const KNOWN: { [entry in string]?: [name: string, kinds: string] } = {
  'image/*': ['图片', 'IMAGE'],
  'video/*': ['视频', 'VIDEO m4v webm mkv'],
  'audio/*': ['音频', 'AUDIO'],
  '.xls': ['Excel文件', 'Excel'],
  '.xlsx': ['Excel文件', 'Excel'],
  '.doc': ['Word文件', 'Word'],
  '.docx': ['Word文件', 'Word'],
  '.pdf': ['PDF文件', 'PDF'],
  'application/pdf': ['application/pdf', 'PDF'],
  '.ppt': ['PPT文件', 'PPT'],
  '.pptx': ['PPT文件', 'PPT'],
  '.txt': ['文本文件', 'txt'],
}

/** Splits a text such as "image/*, .pdf". Without any entries, all files are accepted. */
const entriesOf = (accept = '') =>
  accept
    .toLowerCase()
    .split(',')
    .map((entry) => entry.trim())
    .filter(Boolean)

const PICTURE = /^(image\/.*|\.(png|jpe?g|gif|bmp|webp|heic))$/

/** Whether `accept` allows only pictures. Also true if it has no entries. */
export const asksForPictures = (accept?: string) =>
  entriesOf(accept).every((entry) => PICTURE.test(entry))

const getFileName = ({ name, uri = '' }: FileFacts): string =>
  name || decodeText(uri.split('?')[0]?.split('/').pop())

const extensionOf = (file: FileFacts) =>
  /\.([^.]*)$/.exec(getFileName(file))?.[1]?.toLowerCase() ?? ''

/** Returns an extension for a file without a name, such as "jpeg", from its address or its type. */
export const getFallbackExtension = (file: FileFacts) =>
  extensionOf(file) || (file.type?.toLowerCase().split('/')[1] ?? '')

/** Returns the message about a file that isn't accepted, or undefined if it is. */
export function refuseFile(accept: string | undefined, file: FileFacts): string | undefined {
  const entries = entriesOf(accept)
  const type = file.type?.toLowerCase() ?? ''
  const extension = extensionOf(file)
  const kind = String(getFileType(getFileName(file)))

  const takes = (entry: string) =>
    entry === type ||
    entry === `.${extension}` ||
    (entry.endsWith('/*') && type.startsWith(entry.slice(0, -1))) ||
    KNOWN[entry]?.[1].split(' ').includes(kind) ||
    // iPhones store Live Photos as videos.
    (entry === 'image/*' && (extension === 'mov' || type === 'video/quicktime'))

  if (!entries.length || entries.some(takes)) return undefined
  return `请上传${entries.map((entry) => KNOWN[entry]?.[0] ?? entry).join('、')}格式的文件`
}
