import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Photo } from '@/components/Photo'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { priceOf, type VipInfo } from '@/services/vip'
import { useSelector } from '@/store'

/** The end of the membership, or its price if the user has none. */
export function VipCard({ vip }: { vip: VipInfo }) {
  const { vipStatus, vipName, endDate } = vip
  const price = priceOf(vip)
  return (
    <LinearGradient
      colors={['#3B3F55', '#23263A']}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={styles.card}
    >
      {vipStatus === 'Y' ? (
        <Member endDate={endDate} />
      ) : (
        <View style={styles.texts}>
          <Text role="heading" style={styles.name}>
            Pelura会员
          </Text>
          <Text style={styles.offer}>
            限时特惠{vipName}
            {price ? `低至${price}元` : '，立即加入'}
          </Text>
        </View>
      )}
      <Icon name="crown" size={72} color="rgba(255, 227, 169, 0.5)" />
    </LinearGradient>
  )
}

function Member({ endDate }: { endDate?: string }) {
  const { headimgurl, userName } = useSelector(({ auth }) => auth.userInfo)
  return (
    <>
      <Photo src={headimgurl} icon="user" style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {userName || '--'}
        </Text>
        <Tag text="VIP会员" color="#5B3A12" backgroundColor={GOLD} />
        <Text style={styles.end}>有效期至：{endDate}</Text>
      </View>
    </>
  )
}

const GOLD = '#FFE3A9'

const styles = StyleSheet.create({
  card: {
    minHeight: 130,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
    padding: 20,
    borderRadius: 16,
  },
  picture: {
    width: 66,
    height: 66,
    borderRadius: 33,
    borderWidth: 3,
    borderColor: theme.white,
  },
  texts: { flex: 1, minWidth: 0, gap: 6 },
  name: { ...theme.text.title, color: GOLD, fontWeight: 'bold' },
  end: { ...theme.text.small, color: GOLD },
  offer: {
    ...theme.text.small,
    alignSelf: 'flex-start',
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 13,
    color: '#5B3A12',
    backgroundColor: theme.white,
    overflow: 'hidden',
  },
})
