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
  try {
    const picture = await createImageBitmap(file)
    const scale = Math.min(1, LONGEST / Math.max(picture.width, picture.height))
    const [width, height] = [picture.width * scale, picture.height * scale].map(Math.round)
    const canvas = Object.assign(document.createElement('canvas'), { width, height })
    canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height)
    const small = await new Promise<Blob | null>((done) => canvas.toBlob(done, file.type, 0.6))
    return small && small.size < file.size
      ? new File([small], file.name, { type: file.type })
      : file
  } catch {
    return file
  }
}

export const filePart = async ({ uri, type }: PickedFile, name: string): Promise<Blob> => {
  const content = await (await fetch(uri)).blob()
  return new File([content], name, { type })
}
