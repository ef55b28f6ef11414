import { useState } from 'react'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { usePagedList } from '@/hooks/usePagedList'
import type { RecruitScreens, ScreenProps } from '@/routes/routes'
import { getPositionList } from '@/services/recruit'
import { useDispatch } from '@/store'
import { PositionCard } from './PositionCard'

/** The positions that the user has applied for, collected or viewed lately, depending on `type`. */
export function RecentView({ route }: ScreenProps<RecruitScreens, 'RecentView'>) {
  const { type } = route.params
  const dispatch = useDispatch()
  const [param, setParam] = useState<string>()
  const list = usePagedList({ type, param }, (query) => dispatch(getPositionList(query)), {
    // The user removes a collected position on its own page, so this list must reload afterwards.
    isVolatile: type === 'collect',
  })

  return (
    <>
      <WhiteSearchBar
        placeholder="搜索岗位"
        onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text)}
      />
      <PagedList list={list} renderRow={(position) => <PositionCard position={position} />} />
    </>
  )
}
