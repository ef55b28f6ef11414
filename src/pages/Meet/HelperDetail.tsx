import { Platform, ScrollView, StyleSheet } from 'react-native'
import { BridgeWebView } from '@/components/BridgeWebView'
import { Notice } from '@/components/Notice'
import { PlatformPage } from '@/components/PlatformPage'
import { SafeHtml } from '@/components/SafeHtml'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { replaceScreen } from '@/routes/rootNavigation'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getMeetDetailItem } from '@/services/meet/meeting'
import type { MeetResourceDetail } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { isWebAddress } from '@/utils/links'
import { readTile } from './storedTile'

/** Information from the organiser, for example about the programme, the traffic or the payment. */
export function HelperDetail({ route, navigation }: ScreenProps<MeetScreens, 'HelperDetail'>) {
  const { id, token, ...names } = route.params
  const dispatch = useDispatch()

  async function load() {
    const guide = await (id ? dispatch(getMeetDetailItem(id, { token })) : readTile(names))
    if (guide?.outH5Url && isRedirect(guide) && navigation.isFocused()) {
      replaceScreen(guide.outH5Url)
    }
    return guide
  }
  const { record: guide, ...loading } = useRecord(id ?? names.tile, load, '会议指南加载失败')
  const { content, outH5Url, isInnerH5 } = guide ?? {}

  // Without an `id`, the guide belongs to a tile of the meeting's page. Only this device has stored its text, so
  // the platform's site can't show it.
  if (id && isInnerH5 && Platform.OS !== 'web') {
    return <PlatformPage path="/Meet/Module" params={{ id }} />
  }
  if (!content && !outH5Url) return <Notice {...loading} />
  return (
    <>
      {outH5Url && <BridgeWebView source={{ uri: outH5Url }} style={styles.page} />}
      {content && (
        <ScrollView style={styles.page} contentContainerStyle={styles.content}>
          <SafeHtml html={content} />
        </ScrollView>
      )}
    </>
  )
}

/**
 * Whether the guide only contains the address of another page, which the web build then opens instead. The
 * address must not be that of a guide ("/Meet/Module"): two guides could redirect to each other forever.
 */
const isRedirect = ({ content, outH5Url = '' }: MeetResourceDetail) =>
  Platform.OS === 'web' && !content && isWebAddress(outH5Url) && !outH5Url.includes('/Meet/Module')

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  content: { padding: 20 },
})
