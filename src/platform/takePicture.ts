import type { RefObject } from 'react'
import type { View } from 'react-native'

/**
 * Takes a picture of what a view shows, and answers with its address. A JPEG is for WeChat, which
 * takes small ones only.
 */
export async function takePicture(
  view: RefObject<View | null>,
  name: string,
  format: 'png' | 'jpg' = 'png',
): Promise<string> {
  const { captureRef } = await import('react-native-view-shot')
  return captureRef(view, { fileName: name, format, quality: format === 'png' ? 1 : 0.5 })
}
