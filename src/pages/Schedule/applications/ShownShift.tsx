import { StyleSheet, Text } from 'react-native'
import { FieldBlock } from '@/components/Form/FieldBlock'
import { theme } from '@/components/theme'

/** Shows a planned shift between the form fields. It can't be changed. */
export const ShownShift = ({ label, name }: { label: string; name: string }) => (
  <FieldBlock label={label}>
    <Text style={styles.name}>{name}</Text>
  </FieldBlock>
)

const styles = StyleSheet.create({ name: { ...theme.text.large, color: theme.slate } })
