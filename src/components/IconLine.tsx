import { StyleSheet, Text, View } from 'react-native'
import { Icon } from './Icon'
import type { IconName } from './Icon/icons'
import { theme } from './theme'

type IconLineProps = { icon: IconName; text?: string; color?: string }

/** A fact on one line, such as a place. A time may wrap, because its hour is at the end. */
export const IconLine = ({ icon, text, color = theme.slate }: IconLineProps) =>
  text ? (
    <View style={styles.line}>
      <Icon name={icon} size={14} color={color} />
      <Text numberOfLines={icon === 'clock' ? undefined : 1} style={[styles.text, { color }]}>
        {text}
      </Text>
    </View>
  ) : null

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...theme.text.small, flex: 1, minWidth: 0 },
})
