import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text } from 'react-native'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useProfileCompletion } from '@/hooks/useProfileCompletion'
import { useRecord } from '@/hooks/useRecord'
import { getVipInfo } from '@/services/vip'
import { useDispatch, useSelector } from '@/store'

/** Shows until when the user is a member, or offers her a membership. */
export function VipStrip() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const complete = useProfileCompletion()
  const { userId, cellPhone } = useSelector(({ auth }) => auth.userInfo)
  const { vipStatus, endDate } = useSelector(({ vip }) => vip.vipInfo) ?? {}
  const { isLoading, failure } = useRecord(
    cellPhone,
    async () => (cellPhone ? dispatch(getVipInfo()).catch(complete) : undefined),
    '会员信息加载失败',
  )

  const isMember = vipStatus === 'Y'
  // Without a response, nobody is offered a membership: the user may have one.
  const isKnown = !!vipStatus || (!!userId && !isLoading && !failure)
  const color = isMember ? '#FFE3A9' : '#C9CFDC'
  return (
    <Touch role="link" onPress={() => navigate('Vip', { screen: 'Pay' })}>
      <LinearGradient colors={['#3B3F55', '#23263A']} start={LEFT} end={RIGHT} style={styles.strip}>
        <Icon name="crown" size={22} color={color} />
        <Text style={[styles.title, { color }]}>Pelura会员</Text>
        {isMember && (
          <>
            <Text numberOfLines={1} style={styles.end}>
              有效期至：{endDate || '无'}
            </Text>
            <Icon name="forward" size={12} color={color} />
          </>
        )}
        {isKnown && !isMember && <Text style={styles.join}>立即开通</Text>}
      </LinearGradient>
    </Touch>
  )
}

const LEFT = { x: 0, y: 0 }
const RIGHT = { x: 1, y: 0 }

const styles = StyleSheet.create({
  strip: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  title: { ...theme.text.large, flexGrow: 1, flexShrink: 0, fontWeight: 'bold' },
  end: { ...theme.text.small, flexShrink: 1, color: '#FFE3A9' },
  join: {
    ...theme.text.small,
    paddingHorizontal: 14,
    paddingVertical: 5,
    borderRadius: 14,
    color: '#5B3A12',
    backgroundColor: '#FFE3A9',
    fontWeight: 'bold',
    overflow: 'hidden',
  },
})
