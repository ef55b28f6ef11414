/*
 * Draws a send icon in a slot of fixed width, with a red dot and a different label while the week
 * is a draft.
 */
import { StyleSheet, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'

type PublishIconProps = {
  /** Only head nurses can publish. For others, the space stays empty. */
  isShown: boolean
  isDraft: boolean
  isDisabled: boolean
  onPress: () => void
}

/**
 * The outer View is rendered even when `isShown` is false, so its neighbours keep their position.
 * `isDisabled` blocks the press and greys the icon, but the draft dot stays.
 */
export const PublishIcon = ({ isShown, isDraft, isDisabled, onPress }: PublishIconProps) => (
  <View style={styles.place}>
    {isShown && (
      <Touch aria-label={isDraft ? '发布草稿' : '发布'} disabled={isDisabled} onPress={onPress}>
        <Icon name="send" color={isDisabled ? theme.grey : theme.primaryColor} />
        {isDraft && <View style={styles.dot} />}
      </Touch>
    )}
  </View>
)

const styles = StyleSheet.create({
  place: { width: 60, alignItems: 'center', justifyContent: 'center' },
  dot: {
    position: 'absolute',
    top: 0,
    right: -4,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: theme.red,
  },
})
