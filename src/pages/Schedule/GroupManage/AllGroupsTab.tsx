import { useState } from 'react'
import { FlatList } from 'react-native'
import { SubmitBar } from '@/components/SubmitBar'
import { useSelector } from '@/store'
import { GroupCard } from './GroupCard'
import { GroupForm } from './GroupForm'

export function AllGroupsTab({ refresh }: { refresh: () => Promise<unknown> }) {
  const groups = useSelector(({ schedule }) => schedule.groups)
  const [isAdding, setAdding] = useState(false)
  return (
    <>
      <FlatList
        data={groups}
        keyExtractor={({ id }) => `${id}`}
        renderItem={({ item }) => <GroupCard group={item} refresh={refresh} />}
      />
      <SubmitBar label="添加组" submit={() => setAdding(true)} />
      {isAdding && <GroupForm refresh={refresh} onClose={() => setAdding(false)} />}
    </>
  )
}
