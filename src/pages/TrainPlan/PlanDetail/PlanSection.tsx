/*
 * Shows a heading with an optional text below it.
 */
import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'

/**
 * With empty content the heading stands alone, which `Completion` uses to put a file row under it.
 */
export const PlanSection = ({ name, content }: { name: string; content?: string }) => (
  <View style={styles.section}>
    <Text role="heading" style={styles.name}>
      {name}
    </Text>
    {!!content && <Text style={styles.content}>{content}</Text>}
  </View>
)

const styles = StyleSheet.create({
  section: { gap: 4 },
  name: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  content: { ...theme.text.normal, color: theme.slate },
})
