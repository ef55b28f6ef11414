import type { FileSource, PickedFile, Wanted } from './pickedFile'

/** The browser itself offers the camera, the album and the files. */
export const fileSources = ({ accept }: Wanted): FileSource[] => [{ pick: () => pick(accept) }]

async function pick(accept = ''): Promise<PickedFile | undefined> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept, hidden: true })
  // iPhones forget an input that belongs to no page.
  document.body.append(input)
  await new Promise((resolve) => {
    input.onchange = resolve
    input.oncancel = resolve
    input.click()
  })
  input.remove()
  const [chosen] = input.files ?? []
  const file = chosen && (await shrink(chosen))
  return (
    file && { uri: URL.createObjectURL(file), type: file.type, name: file.name, size: file.size }
  )
}

/** As many points as a page of small print needs. */
const LONGEST = 2048

/** Photos of a phone are far larger than what anybody reads on them, and the ward's network is slow. */
async function shrink(file: File): Promise<File> {
  if (file.type !== 'image/jpeg') return file
  // An element turns a photo as the phone was held; on iOS 15 `createImageBitmap` doesn't.
  const picture = Object.assign(new Image(), { src: URL.createObjectURL(file) })
  try {
    await picture.decode()
    const { naturalWidth, naturalHeight } = picture
    const scale = Math.min(1, LONGEST / Math.max(naturalWidth, naturalHeight))
    const [width, height] = [naturalWidth * scale, naturalHeight * scale].map(Math.round)
    const canvas = Object.assign(document.createElement('canvas'), { width, height })
    canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height)
    const small = await new Promise<Blob | null>((done) => canvas.toBlob(done, file.type, 0.6))
    return small && small.size < file.size
      ? new File([small], file.name, { type: file.type })
      : file
  } catch {
    return file
  } finally {
    URL.revokeObjectURL(picture.src)
  }
}

export const filePart = async ({ uri, type }: PickedFile, name: string): Promise<Blob> => {
  const content = await (await fetch(uri)).blob()
  return new File([content], name, { type })
}
