import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { theme } from '@/components/theme'

export const gradient = ['#F9463A', '#FF9A5A'] as const

export const accent = '#D92B10'

export const Banner = ({ title, text }: { title: string; text: string }) => (
  <View style={styles.banner}>
    <Text role="heading" style={styles.bannerTitle}>
      {title}
    </Text>
    <Text style={styles.bannerText}>{text}</Text>
  </View>
)

export const Block = ({ title, children }: { title?: string; children: ReactNode }) => (
  <Card style={styles.block}>
    {!!title && (
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
    )}
    {children}
  </Card>
)

const styles = StyleSheet.create({
  banner: { alignItems: 'center', gap: 4, paddingVertical: 28 },
  bannerTitle: { ...theme.text.huge, color: theme.white, fontWeight: 'bold' },
  bannerText: { ...theme.text.large, color: theme.white },
  block: { gap: 12, marginTop: 12, marginHorizontal: 20, paddingHorizontal: 14 },
  title: { ...theme.text.large, color: accent, fontWeight: 'bold', textAlign: 'center' },
})
