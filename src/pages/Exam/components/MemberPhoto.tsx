import { StyleSheet, Text, View } from 'react-native'
import { Image } from '@/components/Image'
import { theme } from '@/components/theme'
import type { BattleMemberRecord } from '@/services/battleRoom'

/** The member's photo, or the first character of her name. */
export function MemberPhoto({ member, size }: { member: BattleMemberRecord; size: number }) {
  const { headimgurl, userName } = member
  const shape = { width: size, height: size, borderRadius: size / 2 }
  return headimgurl ? (
    <Image source={headimgurl} style={shape} />
  ) : (
    <View style={[styles.badge, shape]}>
      <Text style={styles.letter}>{userName?.[0] ?? '?'}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#E6F5F5' },
  letter: { ...theme.text.large, color: theme.primaryColor, fontWeight: 'bold' },
})
