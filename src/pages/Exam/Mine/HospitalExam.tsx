import { StyleSheet, View } from 'react-native'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { TextButton } from '@/components/TextButton'
import { useNavigation } from '@/hooks/useNavigation'
import { EntryTile } from './EntryTile'

export function HospitalExam() {
  const { navigate } = useNavigation()
  return (
    <>
      <View style={styles.head}>
        <HomeSectionTitle label="院内用户" />
        <TextButton
          type="primary"
          text="考官入口"
          onPress={() => navigate('Exam', { screen: 'Admin' })}
        />
      </View>
      <View style={styles.row}>
        <EntryTile
          screen="MockExam"
          title="随机练习"
          text="模拟考试与训练"
          icon="edit"
          color="#41A0FF"
        />
        <EntryTile
          screen="RealExam"
          title="在线考核"
          text="医院正式考核"
          icon="exam"
          color="#00B3BA"
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  row: { flexDirection: 'row', gap: 12 },
})
