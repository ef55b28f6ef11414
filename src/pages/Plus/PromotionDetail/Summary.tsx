/*
 * Renders the head of the promotion page from what `usePromotion` returns: the name, the QR code
 * or a notice in its place, and four figures. The share button passes the same address and amount
 * on to `SharePoster`, with the user from the store.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { GradientBackground } from '@/components/GradientBackground'
import { Notice } from '@/components/Notice'
import { showPoster } from '@/components/Poster'
import { theme } from '@/components/theme'
import { useSelector } from '@/store'
import { PromotionQrBox } from './PromotionQrBox'
import { SharePoster } from './SharePoster'
import type { usePromotion } from './usePromotion'

/** The nurse's QR code, and how many customers and orders it has brought. */
export function Summary({ name, summary, code, redPacket }: ReturnType<typeof usePromotion>) {
  // The rest of `code` is its loading state, which `Notice` shows while there is no address. An
  // empty address counts as missing too, and also disables the button.
  const { record: address, ...loading } = code
  const user = useSelector(({ auth }) => auth.userInfo)
  // A summary that hasn't loaded stays undefined and is shown as "--". A loaded one without its
  // fields, such as {}, gives 0 and ¥0.00. With `||` below instead of `??`, a count of 0 would
  // look as if it hadn't loaded.
  const figures = [
    ['推广人数', summary && (summary.referralUserCount ?? 0)],
    ['推广订单', summary && (summary.referralOrderCount ?? 0)],
    ['总订单金额', summary && `¥${summary.totalOrderAmount ?? '0.00'}`],
    ['提成金额', summary && `¥${summary.commission ?? '0.00'}`],
  ]
  return (
    <GradientBackground style={styles.band}>
      <Card style={styles.card}>
        <Text style={styles.name}>{name}</Text>
        {address ? (
          <PromotionQrBox size={CODE} address={address} />
        ) : (
          <View style={styles.place}>
            <Notice {...loading} isSmall gone="暂无推广二维码" />
          </View>
        )}
        <Button
          type="primary"
          label="分享二维码"
          disabled={!address}
          style={styles.button}
          onPress={() => address && showPoster(<SharePoster {...{ user, address, redPacket }} />)}
        />
      </Card>
      <View style={styles.figures}>
        {figures.map(([label, value]) => (
          <View key={label} style={styles.figure}>
            <Text style={styles.label}>{label}</Text>
            <Text numberOfLines={1} adjustsFontSizeToFit style={styles.value}>
              {value ?? '--'}
            </Text>
          </View>
        ))}
      </View>
    </GradientBackground>
  )
}

/**
 * The notice's place has the height that the QR code is given. `styles` reads this constant while
 * the module loads, so it must stay above them.
 */
const CODE = 180

const styles = StyleSheet.create({
  band: { gap: 16, padding: 20 },
  card: { alignItems: 'center', gap: 12 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  place: { height: CODE, justifyContent: 'center' },
  button: { minWidth: 180 },
  figures: { flexDirection: 'row' },
  figure: { flex: 1, alignItems: 'center', gap: 4 },
  label: { ...theme.text.small, color: theme.white },
  value: { ...theme.text.large, color: theme.white, fontWeight: 'bold' },
})
