import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Icon } from '@/components/Icon'
import type { IconName } from '@/components/Icon/icons'
import { theme } from '@/components/theme'

type Benefit = { icon: IconName; label: string; text: string }

const groups: Record<string, Benefit[]> = {
  内容特权: [
    { icon: 'book', label: '课程', text: '付费课程免费学' },
    { icon: 'file', label: 'PPT', text: '课件随时查看' },
    { icon: 'play', label: '直播', text: '会员专享直播' },
    { icon: 'exam', label: '题库', text: '题库免费练习' },
  ],
  视听特权: [
    { icon: 'picture', label: '1080P', text: '高清画质' },
    { icon: 'refresh', label: '回放', text: '直播随时回看' },
  ],
  VIP身份: [
    { icon: 'crown', label: '尊贵身份', text: '会员专属标识' },
    { icon: 'share', label: '多端共享', text: '手机电脑通用' },
  ],
}

export const MemberBenefits = () =>
  Object.entries(groups).map(([title, benefits]) => (
    <Card key={title} style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.tiles}>
        {benefits.map(({ icon, label, text }) => (
          <View key={label} style={styles.tile}>
            <Icon name={icon} size={24} color="#C08A3E" />
            <View style={styles.texts}>
              <Text style={styles.label}>{label}</Text>
              <Text style={styles.text}>{text}</Text>
            </View>
          </View>
        ))}
      </View>
    </Card>
  ))

const styles = StyleSheet.create({
  card: { gap: 12, paddingHorizontal: 14 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  tile: {
    flexGrow: 1,
    flexBasis: '45%',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    padding: 12,
    borderRadius: 10,
    backgroundColor: theme.backgroundColor,
  },
  texts: { flex: 1, minWidth: 0 },
  label: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.tiny, color: theme.slate },
})
