import { FlatList } from 'react-native'
import { useSheet } from '@/components/Modal/useSheet'
import { SubmitBar } from '@/components/SubmitBar'
import { useSelector } from '@/store'
import { GroupCard } from './GroupCard'
import { GroupForm } from './GroupForm'

export function AllGroupsTab({ refresh }: { refresh: () => Promise<unknown> }) {
  const groups = useSelector(({ schedule }) => schedule.groups)
  const form = useSheet()
  return (
    <>
      <FlatList
        data={groups}
        keyExtractor={({ id }) => `${id}`}
        renderItem={({ item }) => <GroupCard group={item} refresh={refresh} />}
      />
      <SubmitBar label="添加组" submit={() => form.open(true)} />
      {form.content && <GroupForm refresh={refresh} onClose={form.close} />}
    </>
  )
}
