import { HomeListTitle } from '@/components/HomeListTitle'
import { IconButton } from '@/components/IconButton'
import { Tabs } from '@/components/Tabs'
import { useNavigation } from '@/hooks/useNavigation'
import type { ServiceStatus } from '@/services/plus/types'

export type OrderTab = ServiceStatus | ''

const tabs: { label: string; value: OrderTab }[] = [
  { label: '全部', value: '' },
  { label: '待接单', value: 'WAIT' },
  { label: '待服务', value: 'CONFIRM' },
  { label: '服务中', value: 'ARRIVE' },
  { label: '已服务', value: 'COMPLETE' },
]

type OrderTabsProps = { currentTab: OrderTab; changeTab: (tab: OrderTab) => void }

export function OrderTabs(props: OrderTabsProps) {
  const { navigate } = useNavigation()
  return (
    <HomeListTitle
      long
      button={
        <IconButton
          icon="search"
          label="搜索订单"
          size={20}
          onPress={() => navigate('Plus', { screen: 'SearchOrder' })}
        />
      }
    >
      <Tabs tabs={tabs} {...props} />
    </HomeListTitle>
  )
}
