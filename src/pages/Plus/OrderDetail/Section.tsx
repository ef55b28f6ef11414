import { StyleSheet } from 'react-native'
import { Card } from '@/components/Card'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { InfoRow } from '@/components/InfoRow'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'

type SectionProps = { title: string; children: React.ReactNode }

export const Section = ({ title, children }: SectionProps) => (
  <Card style={styles.card}>
    <HomeSectionTitle label={title} />
    {children}
  </Card>
)

type LinkRowProps = {
  label: string
  text?: string
  /** If it is missing, the row says "无" and can't be pressed. */
  onPress?: () => void
}

export const LinkRow = ({ label, text = '点击查看', onPress }: LinkRowProps) =>
  onPress ? (
    <InfoRow label={label}>
      <TextButton
        type="primary"
        text={text}
        aria-label={`${label}：${text}`}
        style={theme.text.normal}
        onPress={onPress}
      />
    </InfoRow>
  ) : (
    <InfoRow label={label} value="无" />
  )

const styles = StyleSheet.create({ card: { gap: 10, marginTop: 12, marginHorizontal: 20 } })
