/*
 * Downloads a PDF through `useRecord` and shows the file in a native view. Until there is one, a
 * notice gets everything else that the hook returned.
 */
import { StyleSheet } from 'react-native'
import PdfRendererView from 'react-native-pdf-renderer'
import { useRecord } from '@/hooks/useRecord'
import { download } from '@/platform/download'
import { Notice } from '../Notice'
import { toast } from '../Toast/toasts'
import { theme } from '../theme'

export function PdfDocument({ url }: { url: string; isFromLink?: boolean }) {
  const { record: file, ...loading } = useRecord(
    url,
    () => download(url),
    '文件加载失败，请检查网络',
  )

  if (file) {
    const tell = () => toast.show('文件已损坏，无法显示')
    // With the address as `key`, another PDF gets a new view.
    return <PdfRendererView key={url} source={file} onError={tell} style={styles.file} />
  }
  return <Notice {...loading} />
}

const styles = StyleSheet.create({
  file: { backgroundColor: theme.backgroundColor },
})
