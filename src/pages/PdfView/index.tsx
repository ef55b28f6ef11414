import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { useDarkStatusBar } from '@/components/Header/statusBar'
import { PdfDocument } from '@/components/PdfDocument'
import type { RootScreens } from '@/routes/routes'

export default function PdfView() {
  const { url, name = '预览' } = useRoute<RouteProp<RootScreens, 'PdfView'>>().params
  const navigation = useNavigation()
  useLayoutEffect(() => navigation.setOptions({ title: name }), [navigation, name])
  useDarkStatusBar()
  return <PdfDocument url={url} />
}
