import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { GradientBackground } from '@/components/GradientBackground'
import { Icon } from '@/components/Icon'
import { toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSelector } from '@/store'
import { useMembers } from '../useMembers'
import { useMissing } from '../useMissing'

const SHOWN = 8

export function MenuPageHeader() {
  const { list, count = '--', branchName } = useMembers()
  const isAdmin = useSelector(({ schedule }) => schedule.isAdmin)
  const userName = useSelector(({ auth }) => auth.userInfo.userName)
  const missingRights = useMissing('rights')
  const { navigate } = useNavigation()
  const role = isAdmin ? '管理员' : '成员'

  function open() {
    if (isAdmin) return navigate('Schedule', { screen: 'PersonList' })
    missingRights?.reload()
    toast.show(missingRights ? '权限加载中，请稍后再试' : '你不是管理员无法查看！')
  }

  return (
    <View style={styles.place}>
      <GradientBackground style={styles.band} />
      <Touch role="link" onPress={open}>
        <Card style={styles.card}>
          <View style={styles.row}>
            <Text style={styles.name}>{branchName || '--'}</Text>
            <Text style={styles.text}>详情</Text>
          </View>
          <Text style={styles.text}>
            {missingRights ? '--' : role}：{userName}
          </Text>
          <View style={styles.row}>
            <Text style={styles.label}>科室人员</Text>
            <Text style={styles.text}>共{count}人</Text>
            <Icon name="forward" size={14} color={theme.grey} />
          </View>
          <View style={styles.members}>
            {list.slice(0, SHOWN).map((member) => (
              <View key={member.userId} style={styles.member}>
                <Text style={styles.initial}>{member.userName.slice(0, 1)}</Text>
              </View>
            ))}
          </View>
        </Card>
      </Touch>
    </View>
  )
}

const styles = StyleSheet.create({
  place: { padding: 20 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, height: 90 },
  card: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  name: { ...theme.text.title, flex: 1, color: theme.black, fontWeight: 'bold' },
  label: { ...theme.text.normal, flex: 1, color: theme.black },
  text: { ...theme.text.normal, color: theme.slate },
  members: { minHeight: 32, flexDirection: 'row', paddingLeft: 8 },
  member: {
    width: 32,
    height: 32,
    alignItems: 'center',
    justifyContent: 'center',
    marginLeft: -8,
    borderWidth: 1,
    borderColor: theme.white,
    borderRadius: 16,
    backgroundColor: theme.primaryColor,
  },
  initial: { ...theme.text.small, color: theme.white, fontWeight: 'bold' },
})
