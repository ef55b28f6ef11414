import { useState } from 'react'
import { Platform } from 'react-native'
import { Empty } from '@/components/Empty'
import { useLightStatusBar } from '@/components/Header/statusBar'
import { PagedList } from '@/components/PagedList'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { SearchHeader } from '@/components/Search/SearchHeader'
import { useNavigation } from '@/hooks/useNavigation'
import { OrderItem } from './OrderItem'
import { useOrders } from './useOrders'

export function SearchOrder() {
  const { goBack } = useNavigation()
  const [keyword, setKeyword] = useState<string>()
  useLightStatusBar()
  return (
    <>
      <SearchHeader
        placeholder="搜索患者姓名"
        // In a browser, the keyboard would open while the page still slides in, and shift it.
        autoFocus={Platform.OS !== 'web'}
        onSubmitEditing={({ nativeEvent }) => setKeyword(nativeEvent.text ?? '')}
        onCancel={goBack}
      />
      {keyword === undefined ? <Empty text="按患者姓名搜索订单" /> : <Results param={keyword} />}
    </>
  )
}

function Results({ param }: { param: string }) {
  const list = useOrders({ param })
  return (
    <PagedList
      list={list}
      renderRow={(order) => (
        <OrderItem item={order} title={highlightKeyword(param, order.patientName)} />
      )}
    />
  )
}
