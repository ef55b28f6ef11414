import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { getCount } from '@/services/recruit'
import { useDispatch, useSelector } from '@/store'

const COUNTS = [
  { type: 'record', label: '投递', field: 'recordNum' },
  { type: 'collect', label: '收藏', field: 'collectNum' },
  { type: 'view', label: '近期浏览', field: 'viewNum' },
] as const

export function Header() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { headimgurl, userName, jobTitle } = useSelector(({ auth }) => auth.userInfo)
  const { record: counts } = useRecord('counts', () => dispatch(getCount()))

  return (
    <View style={styles.header}>
      <View style={styles.person}>
        <Touch
          role="link"
          aria-label="修改个人信息"
          onPress={() =>
            navigate('Auth', { screen: 'Personal', params: { back: true, type: 'R' } })
          }
        >
          <View style={styles.frame}>
            <Photo src={headimgurl} icon="user" style={styles.picture} />
          </View>
          <View style={styles.badge}>
            <Icon name="edit" size={12} color={theme.white} />
          </View>
        </Touch>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={styles.name}>
            {userName}
          </Text>
          <Text numberOfLines={1} style={styles.job}>
            {jobTitle}
          </Text>
        </View>
        <Touch
          role="link"
          style={styles.resume}
          onPress={() => navigate('Recruit', { screen: 'Resume' })}
        >
          <Icon name="file" size={14} color={theme.white} />
          <Text style={styles.resumeLabel}>我的简历</Text>
        </Touch>
      </View>
      <View style={styles.counts}>
        {COUNTS.map(({ type, label, field }) => (
          <Touch
            key={type}
            role="link"
            style={styles.count}
            onPress={() => navigate('Recruit', { screen: 'RecentView', params: { type } })}
          >
            <Text style={styles.number}>{counts?.[field]}</Text>
            <Text style={styles.label}>{label}</Text>
          </Touch>
        ))}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  header: { gap: 16, paddingVertical: 16, backgroundColor: theme.white },
  person: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingLeft: 20 },
  frame: {
    padding: 3,
    borderRadius: 30,
    backgroundColor: theme.white,
    boxShadow: '0 2px 8px rgba(0, 203, 203, 0.25)',
  },
  picture: { width: 54, height: 54, borderRadius: 27 },
  badge: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    padding: 3,
    borderRadius: 9,
    backgroundColor: theme.primaryColor,
  },
  texts: { flex: 1, minWidth: 0, gap: 2 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  job: { ...theme.text.small, color: theme.slate },
  resume: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
    borderTopLeftRadius: 16,
    borderBottomLeftRadius: 16,
    backgroundColor: theme.primaryColor,
  },
  resumeLabel: { ...theme.text.small, color: theme.white },
  counts: { flexDirection: 'row' },
  count: { flex: 1, alignItems: 'center' },
  // Keeps its height until the number has loaded.
  number: {
    ...theme.text.huge,
    minHeight: theme.text.huge.lineHeight,
    color: theme.primaryColor,
    fontWeight: 'bold',
  },
  label: { ...theme.text.small, color: theme.slate },
})
