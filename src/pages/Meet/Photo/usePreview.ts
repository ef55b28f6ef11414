/*
 * Returns a function that opens a single picture in the image preview.
 */
import { useImagePreview } from '@/components/ImagePreview'

export function usePreview() {
  const { showImagePreview } = useImagePreview()
  return (url: string) => showImagePreview({ imageUrls: [{ url }] })
}
