import { isWeChat } from '@/platform/browser'
import { showPictureToPress } from './PictureToPress'

type Options = { name: string; explain: (isAsking: boolean) => void }

export async function keepPicture(picture: string, { name }: Options): Promise<boolean> {
  // WeChat's browser can't save downloads.
  if (isWeChat()) showPictureToPress(picture)
  else
    Object.assign(document.createElement('a'), { href: picture, download: `${name}.png` }).click()
  return false
}
