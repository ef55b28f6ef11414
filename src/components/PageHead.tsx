import { StyleSheet, Text, View } from 'react-native'
import { GradientBackground } from './GradientBackground'
import { Icon } from './Icon'
import type { IconName } from './Icon/icons'
import { theme } from './theme'

type PageHeadProps = { title: string; text: string; icon: IconName }

/** Says at the top of a page what it offers, below a header of the same colour. */
export const PageHead = ({ title, text, icon }: PageHeadProps) => (
  <GradientBackground style={styles.head}>
    <View style={styles.texts}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
    </View>
    <Icon name={icon} size={110} color="rgba(255, 255, 255, 0.45)" />
  </GradientBackground>
)

const styles = StyleSheet.create({
  head: {
    minHeight: 160,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 20,
    paddingHorizontal: 20,
  },
  texts: { flex: 1, gap: 8 },
  title: { ...theme.text.title, color: theme.white, fontWeight: 'bold' },
  text: { ...theme.text.small, color: theme.white },
})
