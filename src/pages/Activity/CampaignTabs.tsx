import { StyleSheet, Text, View } from 'react-native'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { accent } from './Block'

const tabs = { courses: '课程特惠', vip: '会员拼团' }

type CampaignTabsProps = {
  current: keyof typeof tabs
  /** Opens the other tab. */
  onPress: () => void
}

export const CampaignTabs = ({ current, onPress }: CampaignTabsProps) => (
  <View role="tablist" style={styles.row}>
    {Object.entries(tabs).map(([name, label]) => {
      const isCurrent = name === current
      return (
        <Touch
          key={name}
          role="tab"
          aria-selected={isCurrent}
          disabled={isCurrent}
          style={[styles.tab, isCurrent && styles.current]}
          onPress={onPress}
        >
          <Text style={[styles.label, isCurrent && styles.currentLabel]}>{label}</Text>
        </Touch>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    marginHorizontal: 20,
    padding: 4,
    borderRadius: 24,
    backgroundColor: 'rgba(255, 255, 255, 0.25)',
  },
  tab: { flex: 1, minHeight: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
  current: { backgroundColor: theme.white },
  label: { ...theme.text.large, color: theme.white, fontWeight: 'bold' },
  currentLabel: { color: accent },
})
