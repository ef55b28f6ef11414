import { decodeText } from '@/utils/decodeText'
import { getFileType } from '@/utils/docType'

/** What is known of a file before it is sent. */
type FileFacts = { uri?: string; name?: string; type?: string }

/** The usual entries: what the user calls them, and the kinds of files that pass. */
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

/** The kinds of files that an upload asks for, such as "image/*, .pdf". Without any, all pass. */
const entriesOf = (accept = '') =>
  accept
    .toLowerCase()
    .split(',')
    .map((entry) => entry.trim())
    .filter(Boolean)

const PICTURE = /^(image\/.*|\.(png|jpe?g|gif|bmp|webp|heic))$/

export const asksForPictures = (accept?: string) =>
  entriesOf(accept).every((entry) => PICTURE.test(entry))

const getFileName = ({ name, uri = '' }: FileFacts): string =>
  name || decodeText(uri.split('?')[0]?.split('/').pop())

const extensionOf = (file: FileFacts) =>
  /\.([^.]*)$/.exec(getFileName(file))?.[1]?.toLowerCase() ?? ''

/** For a file without a name: "jpeg", also where only the type tells. */
export const getFallbackExtension = (file: FileFacts) =>
  extensionOf(file) || (file.type?.toLowerCase().split('/')[1] ?? '')

/** What to tell the user about a file that is not asked for; nothing when it may be sent. */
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
    // iPhones keep a picture that moves as a film.
    (entry === 'image/*' && (extension === 'mov' || type === 'video/quicktime'))

  if (!entries.length || entries.some(takes)) return undefined
  return `请上传${entries.map((entry) => KNOWN[entry]?.[0] ?? entry).join('、')}格式的文件`
}
