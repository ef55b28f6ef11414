import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { IconLine } from '@/components/IconLine'
import { Photo } from '@/components/Photo'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { Tag } from '@/components/Tag'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { HospitalItem } from '@/services/hospital'

type HospitalCardProps = { hospital: HospitalItem; keyword: string; onPress: () => void }

export const HospitalCard = ({ hospital, keyword, onPress }: HospitalCardProps) => (
  <Touch role="link" style={styles.place} onPress={onPress}>
    <Card style={styles.card}>
      <Photo src={hospital.logoUrl} icon="hospital" style={styles.logo} />
      <View style={styles.texts}>
        <Text style={styles.name}>{highlightKeyword(keyword, hospital.userName)}</Text>
        <IconLine icon="location" text={hospital.address} />
      </View>
      <Tag type="success" text="申请加入" />
    </Card>
  </Touch>
)

const styles = StyleSheet.create({
  place: { marginTop: 10, marginHorizontal: 20 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    paddingHorizontal: 12,
  },
  logo: { width: 44, height: 44, borderRadius: 22 },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  name: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
})
