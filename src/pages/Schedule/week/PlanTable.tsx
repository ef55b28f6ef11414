import { FlatList } from 'react-native'
import { usePageWidth } from '@/hooks/usePageWidth'
import { GridRow } from './GridRow'
import type { Row } from './layOut'

/** How high a row is, so that the cells beside a name are square. */
export const useRowHeight = () => Math.floor((usePageWidth() - 60) / 7)

/** A plan that can't be changed. */
export function PlanTable({ rows }: { rows: Row[] }) {
  const height = useRowHeight()
  return (
    <FlatList
      data={rows}
      keyExtractor={({ userId }) => userId}
      renderItem={({ item }) => <GridRow row={item} height={height} />}
    />
  )
}
