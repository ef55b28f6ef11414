import { Platform, ScrollView, StyleSheet } from 'react-native'
import { BridgeWebView } from '@/components/BridgeWebView'
import { Notice } from '@/components/Notice'
import { PlatformPage } from '@/components/PlatformPage'
import { SafeHtml } from '@/components/SafeHtml'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/navigation/routes'
import { getMeetDetailItem } from '@/services/meet/meeting'
import { useDispatch } from '@/store'
import { readTile } from './storedTile'

/** What the organiser has to say about one thing: the programme, the traffic, the payment. */
export function HelperDetail({ route }: ScreenProps<MeetScreens, 'HelperDetail'>) {
  const { id, token, ...names } = route.params
  const dispatch = useDispatch()
  const load = async () => (id ? dispatch(getMeetDetailItem(id, { token })) : readTile(names))
  const { record: guide, ...loading } = useRecord(id ?? names.tile, load, '会议指南加载失败')
  const { content, outH5Url, isInnerH5 } = guide ?? {}

  if (isInnerH5 && Platform.OS !== 'web')
    return <PlatformPage path="/Meet/Module" params={{ id }} />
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

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  content: { padding: 20 },
})
