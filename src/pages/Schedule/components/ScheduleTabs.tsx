import { Fragment, type ReactNode, useState } from 'react'
import { StyleSheet } from 'react-native'
import { HomeListTitle } from '@/components/HomeListTitle'
import { CoupeTabs, Tabs } from '@/components/Tabs'
import { theme } from '@/components/theme'

/** More than these don't fit beside each other. */
const FEW = 4

type ScheduleTabsProps = { items: { key: string; label: string; children: ReactNode }[] }

/** Tabs and what the current one holds, which begins anew each time it is chosen. */
export function ScheduleTabs({ items }: ScheduleTabsProps) {
  const [active, setActive] = useState(items[0]?.key)
  const tabs = {
    tabs: items.map(({ key, label }) => ({ label, value: key })),
    currentTab: active,
    changeTab: setActive,
  }
  return (
    <>
      {items.length > FEW ? (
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
