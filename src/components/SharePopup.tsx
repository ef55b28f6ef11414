/*
 * Lets the user send a page to a WeChat friend or to Moments from a sheet at the bottom of the
 * screen. `showSharePopup` puts the sheet into a panel, and pressing a target runs the submit
 * handler: it gets the page, hands it to `share` with the scene of the target, and then closes the
 * panel. Closing goes through one panel key, so an open sheet must tell whether it is still the
 * one on screen.
 */
import { type ReactNode, useEffect, useRef } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useSubmit } from '@/hooks/useSubmit'
import { type SharedPage, type ShareScene, shareByWeChat } from '@/platform/weChat'
import { Card } from './Card'
import { Icon } from './Icon'
import { closePanel, showPanel } from './Modal/panels'
import { sheetStyles } from './Modal/sheetStyles'
import { Touch } from './Touch'
import { theme } from './theme'

type GetPage = () => SharedPage | Promise<SharedPage>

/**
 * `getPage` is called when a target is pressed, not when the sheet opens, and again for each
 * further submit.
 */
type ShareOptions = {
  /** Shown above the targets. */
  head?: ReactNode
  /** By default, opens WeChat, and doesn't wait until the user has sent the page there. */
  share?: (page: SharedPage, scene: ShareScene) => Promise<unknown>
}

const KEY = 'share'
const close = () => closePanel(KEY)

/**
 * Asks where in WeChat the page is shared, and stays open until WeChat has it:
 *
 *     showSharePopup(() => sharedWebcast(webcast))
 */
export function showSharePopup(getPage: GetPage, options?: ShareOptions) {
  // An option that is left out arrives as undefined, so `share` falls back to `shareByWeChat`.
  const content = <SharePopup getPage={getPage} {...options} />
  showPanel({
    key: KEY,
    place: 'bottom',
    label: '分享',
    content,
    onBack: close,
    onPressOutside: close,
  })
}

/**
 * `scene` is passed on to `share` as it is, and is also the React key, so each target needs its
 * own.
 */
const targets = [
  { scene: 0, label: '微信好友', icon: 'chats', color: '#2DC26B' },
  { scene: 1, label: '朋友圈', icon: 'moments', color: theme.warnColor },
] as const

function SharePopup({ getPage, head, share = shareByWeChat }: ShareOptions & { getPage: GetPage }) {
  // Without an inset at the bottom, the cancel button gets a margin of 28; an inset of 34 is used
  // as it is.
  const { bottom } = useSafeAreaInsets()
  const isOpen = useRef(true)
  useEffect(
    () => () => {
      // Runs when the sheet is unmounted, however it was closed.
      isOpen.current = false
    },
    [],
  )

  const { submit, isBusy } = useSubmit(async (scene: ShareScene) => {
    try {
      // `await` takes a page that is ready as well as a promise. If either step fails, the sheet
      // still closes, and the error goes on to `useSubmit`.
      await share(await getPage(), scene)
    } finally {
      // The user may have closed this sheet and opened it again for another page.
      if (isOpen.current) close()
    }
  }, '分享失败')

  return (
    <Card style={[sheetStyles.card, styles.sheet]}>
      <View style={sheetStyles.titleRow}>
        <Text style={sheetStyles.title}>分享</Text>
      </View>
      {head}
      <View style={styles.targets}>
        {isBusy ? (
          <ActivityIndicator size="large" color={theme.primaryColor} />
        ) : (
          targets.map(({ scene, label, icon, color }) => (
            <Touch key={scene} onPress={() => submit(scene)} style={styles.target}>
              <View style={[styles.icon, { backgroundColor: color }]}>
                <Icon name={icon} size={32} color={theme.white} />
              </View>
              <Text style={styles.label}>{label}</Text>
            </Touch>
          ))
        )}
      </View>
      <Touch onPress={close} style={[styles.cancel, { marginBottom: bottom || 28 }]}>
        <Text style={styles.cancelLabel}>取消</Text>
      </Touch>
    </Card>
  )
}

const styles = StyleSheet.create({
  sheet: { minHeight: 257, borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  targets: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  target: { alignItems: 'center', gap: 8 },
  icon: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { ...theme.text.normal, color: theme.black },
  cancel: { minHeight: 44, alignItems: 'center', justifyContent: 'center' },
  cancelLabel: { ...theme.text.large, color: theme.slate },
})
