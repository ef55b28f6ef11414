import { LinearGradient } from 'expo-linear-gradient'
import { Platform, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Button } from '@/components/Button'
import { CloseButton } from '@/components/CloseButton'
import { Icon } from '@/components/Icon'
import { closePanel, showPanel } from '@/components/Modal/panels'
import { theme } from '@/components/theme'
import { usePicture } from '@/hooks/usePicture'
import type { UserInfo } from '@/services/auth'
import { PromotionQrBox } from './PromotionQrBox'

type SharePosterProps = {
  user: UserInfo
  address: string
  /** What her hospital gives to new customers, in yuan. */
  redPacket: number
}

const KEY = 'poster'
const close = () => closePanel(KEY)

export const showSharePoster = (props: SharePosterProps) =>
  showPanel({
    key: KEY,
    place: 'center',
    label: '推广海报',
    content: <SharePoster {...props} />,
    onBack: close,
  })

/** A picture that invites customers, to be saved. */
function SharePoster({ user, address, redPacket }: SharePosterProps) {
  const { height } = useWindowDimensions()
  const { area, save, isBusy, notice } = usePicture('推广二维码')
  return (
    <View style={[styles.panel, { maxHeight: height }]}>
      <CloseButton color={theme.white} style={styles.close} onPress={close} />
      {/* On a low window the poster scrolls, and the button stays in view. */}
      <ScrollView style={styles.window} showsVerticalScrollIndicator={false}>
        <View {...area}>
          <LinearGradient colors={['#00CBCB', '#7FE0DC']} style={styles.poster}>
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
          </LinearGradient>
        </View>
      </ScrollView>
      <Button
        type="primary"
        label={Platform.OS === 'web' ? '保存图片' : '保存到相册'}
        loading={isBusy}
        disabled={isBusy}
        style={styles.button}
        onPress={() => void save()}
      />
      {notice}
    </View>
  )
}

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 12, paddingVertical: 16 },
  close: { alignSelf: 'flex-end' },
  window: { flexShrink: 1, borderRadius: 12 },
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
  button: { minWidth: 200 },
})
