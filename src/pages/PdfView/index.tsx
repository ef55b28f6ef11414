/*
 * Shows the document at the url in the route, with its name as the title.
 */
import { useLayoutEffect } from 'react'
import { PdfDocument } from '@/components/PdfDocument'
import type { RootScreens, ScreenProps } from '@/routes/routes'

export default function PdfView({ route, navigation }: ScreenProps<RootScreens, 'PdfView'>) {
  const { url, name = '预览' } = route.params
  // A layout effect runs before the screen is painted, so the header doesn't first appear with
  // another title.
  useLayoutEffect(() => navigation.setOptions({ title: name }), [navigation, name])
  return <PdfDocument url={url} />
}
