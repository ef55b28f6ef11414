import { useEffect } from 'react'
import { Platform, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Drawing } from '@/components/Icon/Drawing'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { usePageWidth } from '@/hooks/usePageWidth'
import { Storage } from '@/platform/storage'
import { askConsent } from './consent'
import { welcomePages } from './pictures'

/** Contains the version, so the welcome is shown once after each update. */
const WELCOMED = `welcome-page-display@v${config.version}`

export const isWelcomed = async () => !!(await Storage.getText(WELCOMED))
const remember = () => Storage.save(WELCOMED, 'yes')

/** Shows what the app offers, one picture at a time. The last one has the button that enters the app. */
export function Welcome({ onShowMain }: { onShowMain: () => void }) {
  const width = usePageWidth()
  const { height } = useWindowDimensions()
  const { bottom } = useSafeAreaInsets()
  const size = Math.min(width, height / 2)
  useEffect(() => void askConsent(remember), [])
  // Loads the first page while the user looks at the pictures.
  useEffect(() => void import('@/pages/Home').catch(() => {}), [])

  function enter() {
    onShowMain()
    remember()
  }

  return (
    <ScrollView
      horizontal
      pagingEnabled
      bounces={false}
      // Without a touch screen, the user needs the scroll bar.
      showsHorizontalScrollIndicator={Platform.OS === 'web'}
    >
      {welcomePages.map(({ svg, title, text }, index) => {
        const isLast = index === welcomePages.length - 1
        return (
          <Touch
            key={title}
            disabled={!isLast}
            onPress={enter}
            role={isLast ? 'button' : 'img'}
            style={[styles.page, { width, height, paddingBottom: bottom + 40 }]}
          >
            <Drawing svg={svg} width={size} height={size * 0.94} />
            <Text style={styles.title}>{title}</Text>
            <Text style={[styles.text, styles.claim]}>{text}</Text>
            <View style={[styles.enter, !isLast && styles.hint]}>
              <Text style={isLast ? styles.enterLabel : styles.text}>
                {isLast ? '立即体验' : '向左滑动'}
              </Text>
            </View>
          </Touch>
        )
      })}
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#16C6C9' },
  title: { ...theme.text.huge, marginTop: 24, color: theme.white, fontWeight: 'bold' },
  claim: { marginTop: 12, paddingHorizontal: 40 },
  text: { ...theme.text.large, color: theme.white, textAlign: 'center' },
  enter: {
    minHeight: 46,
    marginTop: 40,
    paddingVertical: 12,
    paddingHorizontal: 44,
    borderRadius: 24,
    backgroundColor: theme.white,
  },
  hint: { backgroundColor: 'transparent' },
  enterLabel: { ...theme.text.title, color: '#00A6AB', fontWeight: 'bold' },
})
