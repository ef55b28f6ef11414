/*
 * Shows the app's logo, its version from the config, and the agreements.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Agreements } from '@/components/Agreements'
import { Image } from '@/components/Image'
import { theme } from '@/components/theme'
import { config } from '@/config'

/**
 * Agreements stands inside a Text, so that text nested in it inherits the small font and the
 * colour.
 */
export const About = () => (
  <View style={styles.page}>
    <Image source={require('@/assets/icon.png')} style={styles.logo} />
    <Text style={styles.version}>版本号：{config.version}</Text>
    <Text style={styles.agreements}>
      <Agreements />
    </Text>
  </View>
)

/**
 * The bottom padding of 120 shortens the space in which the content is centred, so it sits 60
 * above the middle of the page.
 */
const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingBottom: 120,
    backgroundColor: theme.white,
  },
  logo: { width: 88, height: 88, borderRadius: 20 },
  version: { ...theme.text.large, marginTop: 16, color: theme.black },
  agreements: { ...theme.text.small, marginTop: 30, color: theme.slate },
})
