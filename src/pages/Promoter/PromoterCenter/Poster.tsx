/*
 * Shows a promotion poster in a centred panel, with actions to share it, save it or copy its link.
 * `showPoster` puts the component into the panel, and `usePicture` supplies the actions, the busy
 * state and a notice. The view that takes `area` from that hook wraps the poster alone, so the
 * close button, the actions and the notice lie outside it. On the web the two share actions are
 * left out and the save action has another label.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { Platform, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { CloseButton } from '@/components/CloseButton'
import { copyText } from '@/components/copyText'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { closePanel, showPanel } from '@/components/Modal/panels'
import { Photo } from '@/components/Photo'
import { QrCode } from '@/components/QrCode'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { usePicture } from '@/hooks/usePicture'
import type { UserInfo } from '@/services/auth'

/**
 * The same `link` is drawn as the QR code and copied as text, so both lead to the same place.
 */
type PosterProps = { link: string; user: UserInfo }

/**
 * Opening and closing must use the same key, or `close` would not reach this panel.
 */
const KEY = 'poster'
/**
 * Serves the close button, the back action and a press outside, so all three end the panel in the
 * same way.
 */
const close = () => closePanel(KEY)

/** A picture that invites others by her link, to be sent or saved. */
export const showPoster = (props: PosterProps) =>
  showPanel({
    key: KEY,
    place: 'center',
    label: '推广海报',
    content: <PromotionPoster {...props} />,
    onBack: close,
    onPressOutside: close,
  })

/**
 * The name falls back from nickname to user name to a general word. The `||` also passes over
 * empty strings, so the line beside the photo is not left blank.
 */
function PromotionPoster({ link, user }: PosterProps) {
  // Caps the panel at the height of the window and follows a rotation. In a window 480 high the
  // poster of 500 cannot fit, so the scroll view, which may shrink, gives up the space that the
  // actions need.
  const { height } = useWindowDimensions()
  // `share` takes 0 for a chat with a friend and 1 for the moments feed. While `isBusy` is set,
  // sharing and saving are both disabled, so a second picture isn't started from here during the
  // first.
  const { area, save, share, isBusy, notice } = usePicture('推广二维码')

  const copyLink = () => copyText(link, '链接已复制')

  return (
    <View style={[styles.panel, { maxHeight: height }]}>
      <CloseButton color={theme.white} style={styles.close} onPress={close} />
      {/* On a low window the poster scrolls, and the actions stay in view. */}
      <ScrollView style={styles.window} showsVerticalScrollIndicator={false}>
        <View {...area}>
          <LinearGradient colors={['#00CBCB', '#7FE0DC']} style={styles.poster}>
            <Text style={styles.title}>Pelura</Text>
            <Text style={styles.subtitle}>护理人的学习与成长平台</Text>
            <View style={styles.card}>
              <View style={styles.user}>
                <Photo src={user.headimgurl} icon="user" style={styles.picture} />
                <Text numberOfLines={1} style={styles.name}>
                  {user.nickname || user.userName || '推广员'}
                </Text>
              </View>
              <Text style={styles.text}>邀请你加入Pelura平台</Text>
              <View style={styles.code}>
                <QrCode text={link} size={150} />
              </View>
              <Text style={styles.text}>长按识别二维码</Text>
            </View>
          </LinearGradient>
        </View>
      </ScrollView>
      <View style={styles.actions}>
        {Platform.OS !== 'web' && (
          <>
            <Action icon="chats" label="微信朋友" disabled={isBusy} onPress={() => share(0)} />
            <Action icon="moments" label="朋友圈" disabled={isBusy} onPress={() => share(1)} />
          </>
        )}
        <Action icon="copy" label="链接" onPress={copyLink} />
        <Action
          icon="download"
          label={Platform.OS === 'web' ? '保存图片' : '保存到相册'}
          disabled={isBusy}
          onPress={save}
        />
      </View>
      {notice}
    </View>
  )
}

/**
 * `disabled` is optional because copying the link needs no picture: that action omits it and stays
 * usable while one is being made.
 */
type ActionProps = { icon: IconName; label: string; disabled?: boolean; onPress: () => void }

/**
 * Being disabled both blocks the press and fades the button, so the user can see why nothing
 * happens.
 */
const Action = ({ icon, label, disabled, onPress }: ActionProps) => (
  <Touch disabled={disabled} style={[styles.action, disabled && styles.disabled]} onPress={onPress}>
    <View style={styles.icon}>
      <Icon name={icon} color={theme.primaryColor} />
    </View>
    <Text style={styles.actionLabel}>{label}</Text>
  </Touch>
)

/**
 * The poster has a fixed size, so its layout doesn't vary with the width of the phone. Inside the
 * card, 250 less twice 18 leaves 214 for the dashed frame of 180. The code of 150 then has 14 free
 * on each side within the frame's border.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 12, paddingVertical: 16 },
  close: { alignSelf: 'flex-end' },
  window: { flexShrink: 1, borderRadius: 12 },
  poster: { width: 300, height: 500, alignItems: 'center', justifyContent: 'center' },
  title: { ...theme.text.huge, color: theme.white, fontWeight: 'bold' },
  subtitle: { ...theme.text.normal, marginBottom: 24, color: theme.white },
  card: {
    width: 250,
    alignItems: 'center',
    gap: 10,
    padding: 18,
    borderRadius: 12,
    backgroundColor: theme.white,
  },
  user: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: 24, height: 24, borderRadius: 12 },
  name: { ...theme.text.normal, flexShrink: 1, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.small, color: theme.slate },
  code: {
    width: 180,
    height: 180,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.primaryColor,
  },
  actions: { flexDirection: 'row', gap: 20 },
  action: { minWidth: 56, alignItems: 'center', gap: 4 },
  disabled: { opacity: 0.5 },
  icon: {
    width: 46,
    height: 46,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 23,
    backgroundColor: theme.white,
  },
  actionLabel: { ...theme.text.small, color: theme.white },
})
