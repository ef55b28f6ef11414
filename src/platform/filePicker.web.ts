import type { FileSource, PickedFile, WantedFiles } from './pickedFile'

/** The browser's own dialog offers the camera, the album and the files. */
export const fileSources = ({ accept }: WantedFiles): FileSource[] => [{ pick: () => pick(accept) }]

async function pick(accept = ''): Promise<PickedFile | undefined> {
  const input = document.createElement('input')
  Object.assign(input, { type: 'file', accept, hidden: true })
  // iPhones drop an input that isn't part of the document.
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

/** In pixels, for the longer side of a photo. Small print stays readable. */
const MAX_LENGTH = 2048

/** Photos are far larger than needed to read what they show, and the network on a ward is slow. */
async function shrink(file: File): Promise<File> {
  if (file.type !== 'image/jpeg') return file
  // An image element turns the photo upright. On iOS 15, `createImageBitmap` doesn't.
  const picture = Object.assign(new Image(), { src: URL.createObjectURL(file) })
  try {
    await picture.decode()
    const { naturalWidth, naturalHeight } = picture
    const scale = Math.min(1, MAX_LENGTH / Math.max(naturalWidth, naturalHeight))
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
