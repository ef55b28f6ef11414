import { StyleSheet, View } from 'react-native'
import { Image } from '@/components/Image'
import { Ticker } from '@/components/Ticker'
import { theme } from '@/components/theme'
import { config } from '@/config'

/** The organiser's notice, as a line of moving text. */
export const ThemeTipInfo = ({ msg }: { msg: string }) => (
  <View style={styles.bar}>
    <Image source={`${config.meetThemeUrl}/template/notice.png`} style={styles.icon} />
    <View style={styles.window}>
      <Ticker text={msg} style={styles.text} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 2,
    paddingHorizontal: 12,
    backgroundColor: '#2589DB',
  },
  icon: { width: 12, height: 12 },
  window: { flex: 1, overflow: 'hidden' },
  text: { ...theme.text.small, color: theme.white },
})
