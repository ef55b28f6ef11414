import { StyleSheet, Text, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { Photo } from '@/components/Photo'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { openLink } from '@/routes/links'
import type { HospitalInfo } from '@/services/hospital'

export const About = ({ hospital }: { hospital: HospitalInfo }) => {
  const { userName, logoUrl, address, cellPhone, description } = hospital

  async function call() {
    if (!cellPhone || !(await openLink(`tel:${cellPhone}`))) toast.show('无法拨打电话')
  }

  return (
    <>
      <View style={styles.head}>
        <Photo src={logoUrl} icon="hospital" style={styles.logo} />
        <Text role="heading" style={styles.name}>
          {userName}
        </Text>
      </View>
      <View style={styles.contact}>
        <View style={styles.texts}>
          <Text style={styles.title}>医院地址</Text>
          <Text style={styles.text}>{address || '暂无'}</Text>
        </View>
        <IconButton
          icon="location"
          label="导航"
          color={theme.primaryColor}
          onPress={() => void toast.show('暂无导航数据')}
        />
        <View style={styles.divider} />
        <IconButton icon="phone" label="致电" color={theme.primaryColor} onPress={call} />
      </View>
      <View style={styles.texts}>
        <Text style={styles.title}>医院介绍</Text>
        <Text style={styles.text}>{description || '暂无'}</Text>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  logo: { width: 56, height: 56, borderRadius: 28 },
  name: { ...theme.text.title, flex: 1, color: theme.black, fontWeight: 'bold' },
  contact: { flexDirection: 'row', alignItems: 'center', gap: 20 },
  texts: { flexGrow: 1, flexShrink: 1, gap: 4 },
  title: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.normal, color: theme.slate },
  divider: { width: 1, height: 24, backgroundColor: theme.line },
})
