import { Fragment, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { HomeListTitle } from '@/components/HomeListTitle'
import { CoupeTabs, Tabs } from '@/components/Tabs'
import { theme } from '@/components/theme'
import { useTab } from '@/hooks/useTab'

/** More tabs than this don't fit beside each other, so they scroll. */
const MAX_FIXED_TABS = 4

type ScheduleTabsProps = { items: { key: string; label: string; children: ReactNode }[] }

/** Tabs with the content of the current one, which is mounted anew each time its tab is chosen. */
export function ScheduleTabs({ items }: ScheduleTabsProps) {
  const names = items.map(({ key, label }) => ({ label, value: key }))
  const [active, setActive] = useTab(names, items[0]?.key ?? '')
  const tabs = { tabs: names, currentTab: active, changeTab: setActive }
  return (
    <>
      {items.length > MAX_FIXED_TABS ? (
        <HomeListTitle long style={styles.long}>
          <Tabs {...tabs} />
        </HomeListTitle>
      ) : (
        <CoupeTabs {...tabs} />
      )}
      <Fragment key={active}>{items.find(({ key }) => key === active)?.children}</Fragment>
    </>
  )
}

const styles = StyleSheet.create({ long: { backgroundColor: theme.white } })
