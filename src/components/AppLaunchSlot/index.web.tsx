import { StyleSheet, Text, View } from 'react-native'
import { config } from '@/config'
import { isWeapp, isWebAndroid, isWebIOS } from '@/platform/browser'
import { writeClipboard } from '@/platform/clipboard'
import { openPage } from '@/platform/webPage'
import { Button } from '../Button'
import { theme } from '../theme'
import type { AppLaunchSlotProps } from './types'

const TEXTS = { Home: '在App中学习更流畅', Course: '在App中观看本课程' }

/** Offers to open this page in the app. Shown only on phones, and not in mini programs. */
export function AppLaunchSlot({ type, navParams }: AppLaunchSlotProps) {
  if (isWeapp() || !(isWebAndroid() || isWebIOS())) return null

  async function open() {
    const page = encodeURIComponent(JSON.stringify({ navigate: navParams }))
    // The app reads the course from the clipboard. If the browser denies access to the clipboard, the app
    // opens without the course.
    if (type === 'Course') await writeClipboard(page).catch(() => {})
    openPage(config.deepLinkUrl)
  }
  return (
    <View style={styles.strip}>
      <Text style={styles.text}>{TEXTS[type]}</Text>
      <Button type="primary" size="mini" label="打开" onPress={open} />
    </View>
  )
}

const styles = StyleSheet.create({
  strip: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 6,
    paddingHorizontal: 20,
    backgroundColor: theme.white,
  },
  text: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.black },
})
