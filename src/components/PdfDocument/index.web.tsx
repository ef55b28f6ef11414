import { StyleSheet, Text, View } from 'react-native'
import { isWebIOS } from '@/platform/browser'
import { openPage } from '@/platform/webPage'
import { isWebAddress } from '@/utils/links'
import { Button } from '../Button'
import { Empty } from '../Empty'
import { theme } from '../theme'

/** Browsers on phones can't show a PDF inside a page, or show only its first page. */
const canEmbed = navigator.pdfViewerEnabled && !isWebIOS()

function hostOf(url: string) {
  try {
    return new URL(url).host
  } catch {
    return ''
  }
}

type PdfDocumentProps = {
  url: string
  /**
   * The address comes from a link that anybody may have written. The file isn't shown inside the page, where
   * it would seem to come from the platform.
   */
  isFromLink?: boolean
}

export function PdfDocument({ url, isFromLink }: PdfDocumentProps) {
  const host = isWebAddress(url) && hostOf(url)
  if (!host) return <Empty text="文件地址有误" style={styles.gone} />
  if (canEmbed && !isFromLink)
    return <iframe src={url} title="文件" style={{ flex: 1, border: 0 }} />
  return (
    <View style={styles.page}>
      <Text style={styles.text}>文件来自 {host}，将由浏览器打开</Text>
      <Button type="primary" label="打开文件" onPress={() => openPage(url)} />
    </View>
  )
}

const styles = StyleSheet.create({
  gone: { flex: 1 },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 20 },
  text: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
})
