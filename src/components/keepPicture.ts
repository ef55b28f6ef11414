import { askForAlbum, saveToAlbum } from '@/platform/album'

type Options = {
  name: string
  /** Shows what the permission is for while `isAsking`. */
  explain: (isAsking: boolean) => void
}

/** Saves a picture and returns whether it is in the user's album now. She may refuse the permission. */
export async function keepPicture(picture: string, { explain }: Options): Promise<boolean> {
  if (!(await askForAlbum(explain))) return false
  await saveToAlbum(picture)
  return true
}
