/*
 * Lays out the links to the user's own practice records, kept questions and battle rooms as tiles
 * under a heading. It holds no state and checks no login, so the parent decides when to show it.
 */
import { StyleSheet, Text, View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { theme } from '@/components/theme'
import { EntryTile } from './EntryTile'

export const MyExam = () => (
  <>
    <HomeSectionTitle label="我的考试" />
    <Text style={styles.text}>我的学习轨迹</Text>
    <View style={styles.row}>
      <EntryTile
        screen="PracticeRecord"
        title="练习记录"
        text="继续上次练习"
        icon="clock"
        color="#7A80CC"
      />
      <EntryTile
        screen="MineQuestion"
        title="我的题库"
        text="错题与收藏"
        icon="book"
        color="#DD9556"
      />
    </View>
    <View style={styles.row}>
      <EntryTile
        screen="BattleRoom"
        title="多人作战"
        text="邀请同事，同一份试卷比高下"
        icon="people"
        color="#F36B56"
      />
    </View>
  </>
)

/**
 * A row divides its width among its tiles, so the battle room tile, alone in the second row, is as
 * wide as the two above it together.
 */
const styles = StyleSheet.create({
  text: { ...theme.text.normal, color: theme.slate },
  row: { flexDirection: 'row', gap: 12 },
})
