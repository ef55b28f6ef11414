import { useEffect, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { scrollerOf } from './scrollerOf'
import { Touch } from './Touch'
import { theme } from './theme'

export type TabsProps<Value> = {
  tabs?: readonly { label: string; value: Value }[]
  currentTab?: Value
  changeTab: (value: Value) => void
}

type Value = string | number

/** Tabs that look like pills. */
export const Tabs = <Of extends Value>(props: TabsProps<Of>) => <TabRow styles={pills} {...props} />

/** Tabs that share the width of the screen, with a line under the current one. */
export const CoupeTabs = <Of extends Value>(props: TabsProps<Of>) => (
  <TabRow styles={wide} {...props} />
)

/** Tabs in a row that may be wider than the screen. */
export const LineTabs = <Of extends Value>(props: TabsProps<Of>) => (
  <TabRow styles={lined} {...props} />
)

function TabRow<Of extends Value>({
  tabs = [],
  currentTab,
  changeTab,
  styles,
}: TabsProps<Of> & { styles: typeof pills | typeof wide | typeof lined }) {
  const current = useRef<View>(null)
  // biome-ignore lint/correctness/useExhaustiveDependencies: `current` refers to another tab then
  useEffect(() => {
    if (current.current) showWhole(current.current)
  }, [currentTab])

  return (
    <View style={styles.row} role="tablist">
      {tabs.map(({ label, value }) => {
        const isCurrent = value === currentTab
        return (
          <Touch
            key={value}
            ref={isCurrent ? current : undefined}
            role="tab"
            aria-selected={isCurrent}
            onPress={() => changeTab(value)}
            style={styles.tab}
          >
            <View style={[styles.sign, isCurrent && styles.current]}>
              <Text style={[styles.label, isCurrent && styles.currentLabel]}>{label}</Text>
            </View>
          </Touch>
        )
      })}
    </View>
  )
}

/** Scrolls a row that is wider than the screen, so that the tab is in the middle. */
function showWhole(tab: View) {
  const row = scrollerOf(tab)
  if (!row || row.scrollWidth <= row.clientWidth) return
  const { left, width } = tab.getBoundingClientRect()
  const way = left + width / 2 - row.getBoundingClientRect().left - row.clientWidth / 2
  row.scrollTo({ x: row.scrollLeft + way, y: row.scrollTop })
}

const pills = StyleSheet.create({
  row: { flexShrink: 1, flexDirection: 'row', flexWrap: 'wrap' },
  // The area that can be pressed is higher than the pill.
  tab: { minHeight: 44, justifyContent: 'center' },
  sign: { paddingVertical: 4, paddingHorizontal: 15, borderRadius: 20 },
  current: { backgroundColor: theme.primaryColor },
  label: { ...theme.text.normal, color: '#72809F' },
  currentLabel: { color: theme.white, fontWeight: 'bold' },
})

const wide = StyleSheet.create({
  row: { flexDirection: 'row', gap: 20, paddingHorizontal: 20, backgroundColor: theme.white },
  tab: { flex: 1 },
  sign: {
    minHeight: 47,
    alignItems: 'center',
    justifyContent: 'center',
    borderBottomWidth: 3,
    borderBottomColor: 'transparent',
  },
  current: { borderBottomColor: theme.primaryColor },
  label: { ...theme.text.large, color: '#555D6C' },
  currentLabel: { color: theme.primaryColor, fontWeight: 'bold' },
})

const lined = StyleSheet.create({
  row: { flexDirection: 'row' },
  tab: { minWidth: 44 },
  sign: { ...wide.sign, marginHorizontal: 10 } as const,
  current: wide.current,
  label: { ...theme.text.normal, color: '#555D6C' },
  currentLabel: { ...theme.text.large, color: theme.primaryColor, fontWeight: 'bold' },
})
