import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { ListCard } from '@/components/ListCard'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { type Position, tagsOf } from '@/services/recruit'

type PositionCardProps = {
  position: Position
  /** What the list was searched for. */
  keyword?: string
}

export function PositionCard({ position, keyword }: PositionCardProps) {
  const { navigate } = useNavigation()
  const { id, positionName, salaryRange, education, positionType, companyName, companyType } =
    position
  return (
    <ListCard
      title={highlightKeyword(keyword, positionName)}
      aside={<Text style={styles.salary}>{salaryRange}</Text>}
      onPress={() => navigate('Recruit', { screen: 'PositionDetail', params: { id } })}
    >
      <View style={styles.tags}>
        <Tag text={education} />
        <Tag text={positionType} />
        <Tag text={tagsOf(position)[0]} style={styles.lastTag} />
      </View>
      <View style={styles.company}>
        <Icon name="hospital" size={16} color={theme.slate} />
        <Text numberOfLines={1} style={[styles.text, styles.companyName]}>
          {companyName || '未知'}
        </Text>
        <Text style={styles.text}>{companyType}</Text>
      </View>
    </ListCard>
  )
}

const styles = StyleSheet.create({
  salary: { ...theme.text.normal, color: theme.primaryColor, fontWeight: 'bold' },
  tags: { flexDirection: 'row', gap: 6 },
  lastTag: { flexShrink: 1 },
  company: { flexDirection: 'row', alignItems: 'center', gap: 6, marginTop: 4 },
  companyName: { flex: 1, minWidth: 0 },
  text: { ...theme.text.small, color: theme.slate },
})
