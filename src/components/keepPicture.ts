import { askForAlbum, saveToAlbum } from '@/platform/album'

type Options = {
  name: string
  /** See `askForPermission`. */
  explain: (isAsking: boolean) => void
}

/** Leaves a picture with the user, and answers whether it lies in her album now. She may refuse it the place. */
export async function keepPicture(picture: string, { explain }: Options): Promise<boolean> {
  if (!(await askForAlbum(explain))) return false
  await saveToAlbum(picture)
  return true
}
