/*
 * Lays out the poster that a nurse shares to win customers: a heading, an icon, the QR code for
 * `address` and the nurse's ID. It loads nothing and keeps no state, so the caller must have the
 * address and the amount ready.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { Poster } from '@/components/Poster'
import { theme } from '@/components/theme'
import type { UserInfo } from '@/services/auth'
import { PromotionQrBox } from './PromotionQrBox'

type SharePosterProps = {
  user: UserInfo
  /**
   * `Summary` opens the poster only with a non-empty address.
   */
  address: string
  /** What the nurse's hospital gives to new customers, in yuan. */
  redPacket: number
}

/**
 * An amount of 0 leaves the offer out. `!!` turns an empty ID into false, because React Native
 * accepts no bare text outside a `Text`.
 */
export const SharePoster = ({ user, address, redPacket }: SharePosterProps) => (
  <Poster style={styles.poster}>
    <View style={styles.head}>
      <Text style={styles.title}>护士上门</Text>
      <Text style={styles.subtitle}>专业护理，在家就能安心享受</Text>
    </View>
    <Icon name="care" size={150} color="rgba(255, 255, 255, 0.6)" />
    <View style={styles.code}>
      <PromotionQrBox size={136} address={address} />
      {redPacket > 0 && (
        <Text style={styles.offer}>
          码上预约 领取 <Text style={styles.money}>{redPacket} 元 </Text>红包
        </Text>
      )}
    </View>
    {!!user.id && <Text style={styles.id}>ID: {user.id}</Text>}
  </Poster>
)

/**
 * The ID is positioned absolutely, so it takes no part in the `space-between` layout.
 */
const styles = StyleSheet.create({
  poster: {
    width: 315,
    height: 620,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 40,
  },
  head: { alignItems: 'center', gap: 8 },
  title: { fontSize: 40, lineHeight: 52, color: theme.white, fontWeight: 'bold' },
  subtitle: { ...theme.text.large, color: theme.white },
  code: {
    alignItems: 'center',
    gap: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: 'rgba(0, 120, 124, 0.35)',
  },
  offer: { ...theme.text.normal, color: theme.white },
  money: { color: '#ff4d4f', fontWeight: 'bold' },
  id: { ...theme.text.tiny, position: 'absolute', right: 12, bottom: 8, color: theme.white },
})
