import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { Image } from '@/components/Image'
import { closePanel, showPanel } from '@/components/Modal/panels'
import { theme } from '@/components/theme'
import { Storage } from '@/platform/storage'

const KEY = 'follow'
/** The meetings whose picture has been closed on this device. */
const CLOSED = 'SHOW_MEETING_FOLLOW'

const readClosed = async () => (await Storage.get<string[]>(CLOSED)) ?? []

/** Shows the QR code with which the user can follow a meeting, until she has closed it once. */
export function FollowImage({ meetId, imgUrl }: { meetId: string; imgUrl: string }) {
  useEffect(() => {
    async function close() {
      closePanel(KEY)
      await Storage.save(CLOSED, [...new Set([...(await readClosed()), meetId])])
    }
    const content = (
      <View style={styles.box}>
        <Image source={imgUrl} contentFit="contain" style={styles.picture} />
        <IconButton icon="close" label="关闭" color={theme.white} onPress={close} />
      </View>
    )
    let isLeft = false
    readClosed().then((closed) => {
      if (isLeft || closed.includes(meetId)) return
      showPanel({ key: KEY, place: 'center', label: '关注会议', content, onBack: close })
    })
    return () => {
      isLeft = true
      closePanel(KEY)
    }
  }, [meetId, imgUrl])
  return null
}

const styles = StyleSheet.create({
  box: { width: 250, alignItems: 'center', gap: 16 },
  picture: { width: 250, height: 250 },
})
