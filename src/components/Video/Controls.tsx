import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '../Icon'
import { IconButton } from '../IconButton'
import { theme } from '../theme'
import { Bar, PlayButton, Timeline } from './bars'
import type { Player } from './usePlayer'

type ControlsProps = {
  player: Player
  isUp: boolean
  userCount?: number
  extra: ReactNode
  onEnterFullScreen?: () => void
}

/** The bars over a video that is part of a page. */
export const Controls = ({ player, isUp, userCount, ...props }: ControlsProps) => (
  <>
    {player.isLive && userCount !== undefined && (
      <Bar edge="top" isUp={isUp} style={styles.top}>
        <View style={styles.viewers} accessible accessibilityLabel={`${userCount}人观看`}>
          <Icon name="user" size={14} color={theme.white} />
          <Text style={styles.count}>{userCount}</Text>
        </View>
      </Bar>
    )}
    <Bar edge="bottom" isUp={isUp} style={styles.bottom}>
      <PlayButton player={player} />
      <View style={styles.timeline}>
        <Timeline player={player} />
      </View>
      {props.extra}
      {props.onEnterFullScreen && (
        <IconButton
          icon="fullScreen"
          label="全屏"
          size={20}
          color={theme.white}
          onPress={props.onEnterFullScreen}
        />
      )}
    </Bar>
  </>
)

const styles = StyleSheet.create({
  top: { alignItems: 'flex-end', paddingTop: 10, paddingHorizontal: 14, paddingBottom: 20 },
  viewers: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 3,
    paddingHorizontal: 9,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
  count: { ...theme.text.small, color: theme.white },
  bottom: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 18,
    paddingTop: 4,
    paddingHorizontal: 14,
  },
  timeline: { flex: 1, flexDirection: 'row' },
})
