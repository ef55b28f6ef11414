import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import {
  Platform,
  ScrollView,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { usePicture } from '@/hooks/usePicture'
import { CloseButton } from './CloseButton'
import { Icon } from './Icon'
import type { IconName } from './Icon/icons'
import { closePanel, showPanel } from './Modal/panels'
import { Touch } from './Touch'
import { theme } from './theme'

const KEY = 'poster'
const close = () => closePanel(KEY)

export const showPoster = (poster: ReactNode) =>
  showPanel({
    key: KEY,
    place: 'center',
    label: '推广海报',
    content: poster,
    onBack: close,
    onPressOutside: close,
  })

type PosterProps = {
  /** The size and the layout of the picture. */
  style: ViewStyle
  /** Buttons that are shown before the save button. */
  actions?: (picture: ReturnType<typeof usePicture>) => ReactNode
  children: ReactNode
}

/** A picture with a QR code that the user sends to invite others, and buttons to save or share it. */
export function Poster({ style, actions, children }: PosterProps) {
  const { height } = useWindowDimensions()
  const picture = usePicture('推广二维码')
  return (
    <View style={[styles.panel, { maxHeight: height }]}>
      <CloseButton color={theme.white} style={styles.close} onPress={close} />
      {/* In a low window, the picture scrolls and the actions stay visible. */}
      <ScrollView style={styles.window} showsVerticalScrollIndicator={false}>
        <View {...picture.area}>
          <LinearGradient colors={[theme.primaryColor, '#7FE0DC']} style={style}>
            {children}
          </LinearGradient>
        </View>
      </ScrollView>
      <View style={styles.actions}>
        {actions?.(picture)}
        <PosterAction
          icon="download"
          label={Platform.OS === 'web' ? '保存图片' : '保存到相册'}
          disabled={picture.isBusy}
          onPress={picture.save}
        />
      </View>
      {picture.notice}
    </View>
  )
}

type ActionProps = { icon: IconName; label: string; disabled?: boolean; onPress: () => void }

export const PosterAction = ({ icon, label, disabled, onPress }: ActionProps) => (
  <Touch disabled={disabled} style={[styles.action, disabled && styles.disabled]} onPress={onPress}>
    <View style={styles.icon}>
      <Icon name={icon} color={theme.primaryColor} />
    </View>
    <Text style={styles.label}>{label}</Text>
  </Touch>
)

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 12, paddingVertical: 16 },
  close: { alignSelf: 'flex-end' },
  window: { flexShrink: 1, borderRadius: 12 },
  actions: {
    flexDirection: 'row',
    gap: 20,
    paddingVertical: 10,
    paddingHorizontal: 20,
    borderRadius: 12,
    // Dark enough to hide the texts of the page behind the labels.
    backgroundColor: 'rgba(11, 11, 23, 0.7)',
  },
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
  label: { ...theme.text.small, color: theme.white },
})
