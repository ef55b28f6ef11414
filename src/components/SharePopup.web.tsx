/*
 * Shows a browser user how to share the page through WeChat, in a panel in the middle of the
 * screen. Inside WeChat, `ShareHint` covers the page and points to the menu in the corner. In
 * other browsers, `WeChatHint` loads the link as soon as it is shown and offers a button that
 * copies it.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions } from 'react-native'
import { usePageWidth } from '@/hooks/usePageWidth'
import { isWeChat } from '@/platform/browser'
import type { SharedPage } from '@/platform/weChat'
import { Button } from './Button'
import { Card } from './Card'
import { copyText } from './copyText'
import { Drawing } from './Icon/Drawing'
import { closePanel, showPanel } from './Modal/panels'
import { showFailure } from './Toast/toasts'
import { Touch } from './Touch'
import { theme } from './theme'

type GetPage = () => SharedPage | Promise<SharedPage>

const KEY = 'share'
const close = () => closePanel(KEY)

/** A web page can't share itself, so this points to WeChat's own menu, or tells the user to open WeChat. */
export function showSharePopup(getPage: GetPage, _options?: object) {
  // No `onPressOutside` is given here: `ShareHint` fills the page and closes itself on a press.
  showPanel({
    key: KEY,
    place: 'center',
    label: '分享',
    content: isWeChat() ? <ShareHint /> : <WeChatHint getPage={getPage} />,
    onBack: close,
  })
}

const ARROW = `
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 110" fill="none" stroke="#fff"
  stroke-width="4" stroke-linecap="round" stroke-linejoin="round">
  <path d="M8 102C50 100 92 70 104 12" stroke-dasharray="2 10"/>
  <path d="M88 24 105 8l9 21"/>
</svg>`

function ShareHint() {
  // The hint is as wide as the page, which may differ from the window, so that the arrow ends at
  // the page's own right edge.
  const width = usePageWidth()
  const { height } = useWindowDimensions()
  return (
    <Touch onPress={close} style={[styles.page, { width, height }]}>
      <Drawing svg={ARROW} width={120} height={110} />
      <Card style={styles.card}>
        <Text style={styles.title}>在微信中点击右上角的 ···</Text>
        <Text style={styles.text}>发送给朋友，或分享到朋友圈</Text>
      </Card>
    </Touch>
  )
}

function WeChatHint({ getPage }: { getPage: GetPage }) {
  // Until the link has arrived, the button shows that it is loading and can't be pressed.
  const [link, setLink] = useState('')

  // Safari only copies while it handles a press, so the link is loaded before the user presses the button.
  useEffect(() => {
    // Each run of the effect has its own flag. After closing, or when `getPage` changes, a late
    // failure of the old run shows no message and doesn't close a panel opened since.
    let isOpen = true
    async function load() {
      try {
        // Only the link of the page is used; the rest of it plays no part here.
        setLink((await getPage()).link)
      } catch (reason) {
        if (!isOpen) return
        showFailure(reason, '分享失败')
        close()
      }
    }
    load()
    return () => {
      isOpen = false
    }
  }, [getPage])

  // The panel closes once `copyText` has resolved, not at the press itself.
  return (
    <Card style={styles.card}>
      <Text style={styles.title}>请在微信中打开本页</Text>
      <Text style={styles.text}>复制链接并发送到微信，即可分享给朋友</Text>
      <Button
        type="primary"
        label="复制链接"
        loading={!link}
        disabled={!link}
        onPress={() => copyText(link).then(close)}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  page: { alignItems: 'flex-end', padding: 20, gap: 12 },
  card: { maxWidth: 265, gap: 8 },
  title: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.normal, color: theme.black },
})
