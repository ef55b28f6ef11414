import { askForAlbum, saveToAlbum } from '@/platform/album'
import { toast } from './Toast/toasts'

type Options = {
  name: string
  /** See `askFor`. */
  explain: (isAsking: boolean) => void
}

/** Leaves a picture with the user, unless she refuses it the place. */
export async function keepPicture(picture: string, { explain }: Options) {
  if (!(await askForAlbum(explain))) return
  await saveToAlbum(picture)
  toast.show('图片已保存到相册')
}
