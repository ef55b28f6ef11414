import { StyleSheet, View } from 'react-native'
import { Header } from '@/components/Header'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import type { usePublishing } from './usePublishing'

type PlanHeaderProps = {
  title: string
  isAdmin: boolean
  isPublished: boolean
  publishing: ReturnType<typeof usePublishing>
}

export function PlanHeader({ title, isAdmin, isPublished, publishing }: PlanHeaderProps) {
  const { publish, canPublish, notify, isNotifying } = publishing
  const buttons = () => (
    <View style={styles.buttons}>
      {isPublished && (
        <TextButton type="primary" text="发送通知" disabled={isNotifying} onPress={notify} />
      )}
      <TextButton
        type="primary"
        text="发布排班"
        disabled={!canPublish}
        style={!canPublish && styles.disabled}
        onPress={publish}
      />
    </View>
  )
  return (
    <View style={styles.header}>
      <Header title={title} rightRender={isAdmin ? buttons : undefined} />
    </View>
  )
}

const styles = StyleSheet.create({
  // Keeps the space for the bar, which is positioned over the page.
  header: { paddingBottom: 44 },
  // Each button also reacts to a press up to 13 points beside its text. The gap keeps these areas apart,
  // because both buttons affect the whole ward, and neither asks for a confirmation.
  buttons: { flexDirection: 'row', gap: 26 },
  disabled: { color: theme.grey },
})
