import { ActivityIndicator, StyleSheet, View } from 'react-native'
import PdfRendererView from 'react-native-pdf-renderer'
import { useRecord } from '@/hooks/useRecord'
import { download } from '@/platform/download'
import { Button } from '../Button'
import { toast } from '../Toast/toasts'
import { theme } from '../theme'

export function PdfDocument({ url }: { url: string }) {
  const {
    record: file,
    hasFailed,
    reload,
  } = useRecord(url, () => download(url), '文件加载失败，请检查网络')

  if (file) {
    const tell = () => toast.show('文件已损坏，无法显示')
    return <PdfRendererView key={url} source={file} onError={tell} style={styles.file} />
  }
  return (
    <View style={styles.page}>
      {hasFailed ? (
        <Button type="primary" label="重新加载" onPress={reload} />
      ) : (
        <ActivityIndicator color={theme.primaryColor} accessibilityLabel="加载中" />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  file: { backgroundColor: theme.backgroundColor },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
})
