import { useState } from 'react'
import { PagedList } from '@/components/PagedList'
import { WhiteSearchBar } from '@/components/Search/WhiteSearchBar'
import { usePagedList } from '@/hooks/usePagedList'
import type { HospitalScreens, ScreenProps } from '@/routes/routes'
import { getHospitalList } from '@/services/hospital'
import { useDispatch } from '@/store'
import { HospitalCard } from './HospitalCard'

/** Lets a nurse search for the hospital where she works or is in training. */
export function List({ route, navigation }: ScreenProps<HospitalScreens, 'List'>) {
  const isRefresher = route.params?.isRefresher
  const dispatch = useDispatch()
  const [param, setParam] = useState('')
  const list = usePagedList({ param }, (query) => dispatch(getHospitalList(query)), {
    keyOf: ({ hospitalId }) => hospitalId,
  })

  return (
    <>
      <WhiteSearchBar onSubmitEditing={({ nativeEvent }) => setParam(nativeEvent.text ?? '')} />
      <PagedList
        list={list}
        renderRow={(hospital) => (
          <HospitalCard
            hospital={hospital}
            keyword={param}
            onPress={() =>
              navigation.navigate('Detail', { hospitalAccount: hospital.hospitalId, isRefresher })
            }
          />
        )}
      />
    </>
  )
}
