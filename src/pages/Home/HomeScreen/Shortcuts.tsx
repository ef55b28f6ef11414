/*
 * Shows three coloured tiles that lead to courses, exams and live streams. The large one stands on
 * the left, and the two small ones share the column beside it. All are drawn by `Shortcut`, which
 * differs only in flex and icon size between them.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'

export function Shortcuts() {
  const { navigate } = useNavigation()
  return (
    <View style={styles.row}>
      <Shortcut
        title="在线课程"
        text="碎片时间，随时学习"
        icon="book"
        color="#00B8BD"
        background={['#C4F1F0', '#E6FAF9']}
        onPress={() => navigate('Home', { screen: 'Lesson' })}
        isLarge
      />
      <View style={styles.column}>
        <Shortcut
          title="我的考试"
          text="模拟与正式考试"
          icon="edit"
          color={theme.warnColor}
          background={['#FFDCC5', '#FFF1E8']}
          onPress={() => navigate('Exam', { screen: 'Mine' })}
        />
        <Shortcut
          title="精彩直播"
          text="专家讲堂，在线互动"
          icon="play"
          color="#5B8DEF"
          background={['#D0E0FD', '#ECF2FE']}
          onPress={() => navigate('Webcast')}
        />
      </View>
    </View>
  )
}

type ShortcutProps = {
  title: string
  text: string
  icon: IconName
  /** The icon's colour. */
  color: string
  /**
   * The gradient's colours, beginning at the top left corner.
   */
  background: readonly [string, string]
  onPress: () => void
  /**
   * Gives the tile the width share of the row's left side and an icon of 64 instead of 40.
   */
  isLarge?: boolean
}

const Shortcut = ({ title, text, icon, color, background, onPress, isLarge }: ShortcutProps) => (
  <Touch role="link" onPress={onPress} style={isLarge ? styles.large : styles.small}>
    <LinearGradient colors={background} start={START} style={styles.card}>
      <Text style={styles.title}>{title}</Text>
      <Text numberOfLines={2} style={styles.text}>
        {text}
      </Text>
      <View style={styles.sign}>
        <Icon name={icon} size={isLarge ? 64 : 40} color={color} />
      </View>
    </LinearGradient>
  </Touch>
)

/**
 * Only the start is set, so the gradient ends at its default, the middle of the lower edge.
 */
const START = { x: 0, y: 0 }

/**
 * Widths are shared 3 to 4: a page of 375 leaves 375 - 40 - 10 = 325, about 139 for the large tile
 * and 186 for the column. The icon is positioned absolutely and takes no room from the texts, so a
 * long text can run over it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10, marginTop: 10, paddingHorizontal: 20 },
  column: { flex: 4, gap: 10 },
  large: { flex: 3 },
  small: { flex: 1 },
  card: { flex: 1, minHeight: 62, gap: 2, padding: 12, borderRadius: 12, overflow: 'hidden' },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.tiny, color: theme.black },
  sign: { position: 'absolute', right: 6, bottom: 4 },
})
