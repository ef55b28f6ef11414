import type { RefObject } from 'react'
import type { View } from 'react-native'

/** Returns the address of a picture of the view. Use "jpg" for WeChat, which accepts only small pictures. */
export async function takePicture(
  view: RefObject<View | null>,
  name: string,
  format: 'png' | 'jpg' = 'png',
): Promise<string> {
  const { captureRef } = await import('react-native-view-shot')
  return captureRef(view, { fileName: name, format, quality: format === 'png' ? 1 : 0.5 })
}
