/*
 * Shows three kinds of money records under tabs in one paged list. The current tab picks both the
 * request and the card from the same table, so rows are drawn by the card made for them. The
 * keyword and the refresh token come from the parent, while the tab is kept here through useTab.
 * The head is handed to the list and so scrolls with it.
 */
import type { ReactElement } from 'react'
import { StyleSheet, Text } from 'react-native'
import { HomeListTitle } from '@/components/HomeListTitle'
import { PagedList } from '@/components/PagedList'
import { Tabs } from '@/components/Tabs'
import { theme } from '@/components/theme'
import { usePagedList } from '@/hooks/usePagedList'
import { useTab } from '@/hooks/useTab'
import type { Page, PageQuery } from '@/services/page'
import { getActivityRewardList, getIncomeRecord, getWithdrawalRecord } from '@/services/plus/income'
import type { ActivityRewardRecord, IncomeRecord, SettlementRecord } from '@/services/plus/types'
import type { RequestAction } from '@/services/request'
import { useDispatch } from '@/store'
import { IncomeCard, RewardCard, WithdrawalCard } from './cards'

/**
 * One type for the rows of all three lists, so that they can share a list and a card call. A row
 * really has the fields of its own kind alone, so the other fields can't be relied on.
 */
type Row = IncomeRecord & SettlementRecord & ActivityRewardRecord
type Load = (query: PageQuery) => RequestAction<Page<Row>>

/**
 * The keys are the tab values and their order is the order of the tabs. A new kind of record needs
 * an entry here with a loader and a card that fit each other, as the casts to Load hide a mismatch
 * from the compiler.
 */
const lists = {
  recharge: { label: '收入', load: getIncomeRecord as Load, Card: IncomeCard },
  withdrawal: { label: '提现', load: getWithdrawalRecord as Load, Card: WithdrawalCard },
  activityReward: { label: '活动奖励', load: getActivityRewardList as Load, Card: RewardCard },
}
type Tab = keyof typeof lists

/**
 * Object.entries types its keys as plain strings, hence the cast back to Tab.
 */
const tabs = Object.entries(lists).map(([value, { label }]) => ({ value: value as Tab, label }))

type RecordTabsProps = {
  keyword?: string
  /** A new number loads the list again, even if the keyword is the same. */
  refreshToken?: number
  /** Shown above the tabs. Scrolls with the list. */
  head?: ReactElement
}

/** The nurse's income, withdrawals and rewards. */
export function RecordTabs({ keyword: param, refreshToken, head }: RecordTabsProps) {
  const dispatch = useDispatch()
  const [tab, setTab] = useTab(tabs, 'recharge')
  const { load, Card } = lists[tab]
  // The token is there to tell one load from the next and isn't sent. An empty keyword goes out as
  // undefined, not as an empty text. Rows are identified by id, or by docNo if they have none.
  const list = usePagedList(
    { param, tab, refreshToken },
    ({ pageIndex, pageSize }) => dispatch(load({ param: param || undefined, pageIndex, pageSize })),
    { keyOf: ({ id, docNo = '' }) => id ?? docNo, isVolatile: true },
  )
  return (
    <PagedList
      list={list}
      ListHeaderComponent={head}
      bar={
        <>
          <HomeListTitle>
            <Tabs tabs={tabs} currentTab={tab} changeTab={setTab} />
          </HomeListTitle>
          {tab === 'withdrawal' && (
            <Text style={styles.notice}>
              当前列表仅展示订单产生的提现记录。活动奖励的提现记录请在“活动奖励”中查看。
            </Text>
          )}
        </>
      }
      renderRow={(record) => <Card record={record} />}
    />
  )
}

const styles = StyleSheet.create({
  notice: { ...theme.text.small, marginHorizontal: 20, color: theme.warnText },
})
