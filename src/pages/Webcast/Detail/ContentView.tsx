import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Image as SystemImage } from 'react-native'
import { BridgeWebView } from '@/components/BridgeWebView'
import { Empty } from '@/components/Empty'
import { Image } from '@/components/Image'
import { useImagePreview } from '@/components/ImagePreview'
import { SafeHtml } from '@/components/SafeHtml'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'

/** Finds the address in a text that isn't HTML: some organisers enter only the link to a picture or page. */
const addressIn = (text: string) =>
  /<\w/.test(text) ? undefined : /https?:\/\/[^\s"'，。；）]+/i.exec(text)?.[0]

export function WebcastContentView({ content }: { content: string }) {
  const address = addressIn(content)
  if (!content) return <Empty white />
  if (address) return <LinkedContent key={address} address={address} />
  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <SafeHtml html={content} />
    </ScrollView>
  )
}

/** Shows the picture at an address. If no picture loads, the address is opened as a web page. */
function LinkedContent({ address }: { address: string }) {
  const width = usePageWidth() - 40
  const { showImagePreview } = useImagePreview()
  const [ratio, setRatio] = useState(0)
  const [isPage, setPage] = useState(false)

  useEffect(() => {
    SystemImage.getSize(
      address,
      (width, height) => setRatio(height / width),
      () => setPage(true),
    )
  }, [address])

  if (isPage) return <BridgeWebView source={{ uri: address }} style={styles.page} />

  return (
    <ScrollView style={styles.page} contentContainerStyle={styles.content}>
      <Touch
        accessibilityLabel="查看图片"
        onPress={() => showImagePreview({ imageUrls: [{ url: address }] })}
      >
        <Image source={address} style={{ width, height: Math.floor(width * ratio) }} />
      </Touch>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  content: { paddingTop: 20, paddingHorizontal: 20, paddingBottom: 60 },
})
