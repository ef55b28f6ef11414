/*
 * Draws a tile that links to one of the exam screens, with a coloured icon beside a title and a
 * short text. The caller supplies the wording and colours, and the tile handles the navigation
 * itself.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'

type EntryTileProps = {
  /**
   * These names are screens nested in the 'Exam' navigator, so a new entrance needs its name here
   * and a screen registered there.
   */
  screen: 'MockExam' | 'RealExam' | 'PracticeRecord' | 'MineQuestion' | 'BattleRoom'
  title: string
  text: string
  icon: IconName
  /**
   * The background of the icon, which is white, so a pale colour would hide it.
   */
  color: string
}

export function EntryTile({ screen, title, text, icon, color }: EntryTileProps) {
  const { navigate } = useNavigation()
  return (
    <Touch
      role="link"
      aria-label={title}
      style={styles.tile}
      onPress={() => navigate('Exam', { screen })}
    >
      <View style={[styles.sign, { backgroundColor: color }]}>
        <Icon name={icon} size={22} color={theme.white} />
      </View>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.title}>
          {title}
        </Text>
        <Text numberOfLines={2} style={styles.text}>
          {text}
        </Text>
      </View>
    </Touch>
  )
}

/**
 * `flex: 1` shares a row equally among its tiles, and a tile alone in its row fills it. `minWidth:
 * 0` lets long texts shrink and be cut off instead of widening their tile.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minWidth: 0,
    minHeight: 72,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: 12,
    backgroundColor: theme.white,
  },
  sign: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
  },
  texts: { flex: 1, minWidth: 0 },
  title: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.small, color: theme.slate },
})
