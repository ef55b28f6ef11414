/*
 * Picks the one thing to show in the middle of the picture: the message about the network, the
 * spinner, the failure, or else the play button, which comes and goes with the control bars. The
 * first case that applies wins, so the order of the checks matters.
 */
import type { ComponentProps, ReactNode } from 'react'
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { IconButton } from '../IconButton'
import { theme } from '../theme'
import { playOrPause } from './bars'
import type { Player } from './usePlayer'

type VideoCenterControlProps = { player: Player; areBarsShown: boolean; size: number }

/** Shows why the video doesn't play, or a large button that plays and pauses it. */
export function VideoCenterControl({ player, areBarsShown, size }: VideoCenterControlProps) {
  if (player.isOffline) {
    return (
      <Middle isDim>
        <Text style={styles.text}>网络异常，请检查网络设置后重试</Text>
      </Middle>
    )
  }
  if (player.isWaiting) {
    return (
      <Middle>
        <ActivityIndicator size="large" color={theme.white} aria-label="加载中" />
        {player.isBroken && <Text style={styles.text}>信号中断，正在重新连接</Text>}
      </Middle>
    )
  }
  // A live stream that was given up is paused, and player.isWaiting is false while paused, so a
  // late error still leads here and not to the spinner.
  if (player.hasFailed) {
    return (
      <Middle isDim>
        <BigButton size={size} icon="refresh" label="重试" onPress={player.retry} />
        <Text style={styles.text}>视频加载失败，请重试</Text>
      </Middle>
    )
  }
  return (
    areBarsShown && (
      <Middle>
        <BigButton size={size} {...playOrPause(player)} />
      </Middle>
    )
  )
}

/**
 * Icon and padding add up to the size: for 40, an icon of 24 and 8 on each side, with a radius of
 * 20 for a circle.
 */
const BigButton = ({ size, ...props }: ComponentProps<typeof IconButton> & { size: number }) => (
  <IconButton
    {...props}
    size={size * 0.6}
    color={theme.white}
    style={[styles.button, { padding: size * 0.2, borderRadius: size / 2 }]}
  />
)

/**
 * The box-none setting lets touches beside the button pass through to TouchArea underneath.
 */
const Middle = ({ isDim, children }: { isDim?: boolean; children: ReactNode }) => (
  <View style={[styles.middle, isDim && styles.dim]} pointerEvents="box-none">
    {children}
  </View>
)

const styles = StyleSheet.create({
  middle: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
  },
  // Makes the text readable over any picture.
  dim: { backgroundColor: 'rgba(0, 0, 0, 0.6)' },
  button: { margin: 0, backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  text: { ...theme.text.normal, color: theme.white, textAlign: 'center' },
})
