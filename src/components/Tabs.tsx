import { Pressable, StyleSheet, Text, View } from 'react-native'
import { theme } from './theme'

type TabsProps<Value> = {
  tabs?: readonly { label: string; value: Value }[]
  currentTab?: Value
  changeTab: (value: Value) => void
}

export const Tabs = <Value extends string | number>({
  tabs = [],
  currentTab,
  changeTab,
}: TabsProps<Value>) => (
  <View style={styles.row} role="tablist">
    {tabs.map(({ label, value }) => {
      const isCurrent = value === currentTab
      return (
        <Pressable
          key={value}
          role="tab"
          aria-selected={isCurrent}
          onPress={() => changeTab(value)}
          style={[styles.tab, isCurrent && styles.current]}
        >
          <Text style={[styles.label, isCurrent && styles.currentLabel]}>{label}</Text>
        </Pressable>
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap' },
  tab: { paddingVertical: 4, paddingHorizontal: 15, borderRadius: 20 },
  current: { backgroundColor: theme.primaryColor },
  label: { color: '#72809F', fontSize: 14, lineHeight: 20 },
  currentLabel: { color: theme.white, fontWeight: 'bold' },
})
