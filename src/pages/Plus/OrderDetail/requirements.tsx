import { ScrollView, StyleSheet, Text } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { Popup } from '@/components/Modal/popup'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'

type RequirementsProps = { text?: string; onRead: () => void }

/**
 * Shows the requirements that the nurse has to read before she accepts an order. Only a press on "已阅读" calls
 * `onRead`.
 */
export const showRequirements = (props: RequirementsProps) =>
  Popup.show(<Requirements {...props} />)

function Requirements({ text, onRead }: RequirementsProps) {
  const width = usePageWidth()

  function read() {
    Popup.hide()
    onRead()
  }
  return (
    <Card style={[styles.card, { width: width * 0.9 }]}>
      <Text role="heading" style={styles.title}>
        服务要求
      </Text>
      <ScrollView style={styles.content}>
        <Text style={styles.text}>{text}</Text>
      </ScrollView>
      <Button type="primary" label="已阅读" onPress={read} />
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { maxHeight: 450, gap: 12 },
  content: { flexGrow: 0, flexShrink: 1 },
  title: { ...theme.text.title, color: theme.black, fontWeight: 'bold', textAlign: 'center' },
  text: { ...theme.text.normal, color: theme.slate },
})
