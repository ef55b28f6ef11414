import { useImagePreview } from '@/components/ImagePreview'

/** Shows one photo in full size. */
export function usePreview() {
  const { showImagePreview } = useImagePreview()
  return (url: string) => showImagePreview({ imageUrls: [{ url }] })
}
