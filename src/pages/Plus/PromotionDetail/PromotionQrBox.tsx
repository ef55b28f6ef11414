import { StyleSheet, View } from 'react-native'
import { Image } from '@/components/Image'
import { theme } from '@/components/theme'

type PromotionQrBoxProps = { size: number; address: string }

/** The QR code that opens the mini program for customers whom the nurse invites. */
export const PromotionQrBox = ({ size, address }: PromotionQrBoxProps) => (
  <View style={[styles.box, { width: size, height: size }]}>
    <Image source={address} accessibilityLabel="推广二维码" style={styles.code} />
  </View>
)

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  code: { width: '100%', height: '100%' },
})
