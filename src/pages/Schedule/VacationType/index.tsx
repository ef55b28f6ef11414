import { useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { ListCard } from '@/components/ListCard'
import { PagedList } from '@/components/PagedList'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import { usePagedList } from '@/hooks/usePagedList'
import { getVacationList, type LeaveType } from '@/services/schedule/department'
import { useDispatch } from '@/store'
import { LeaveTypeForm } from './LeaveTypeForm'

/** The kinds of leave that nurses can ask for. */
export function VacationType() {
  const dispatch = useDispatch()
  const list = usePagedList({}, (query) => dispatch(getVacationList(query)))
  const [opened, setOpened] = useState<Partial<LeaveType>>()
  return (
    <>
      <PagedList
        list={list}
        renderRow={(type) => (
          <ListCard title={type.name} onPress={() => setOpened(type)}>
            <Text style={styles.description}>{type.description}</Text>
          </ListCard>
        )}
      />
      <SubmitBar label="添加假期类型" submit={() => setOpened({})} />
      {opened && (
        <LeaveTypeForm type={opened} refresh={list.refresh} onClose={() => setOpened(undefined)} />
      )}
    </>
  )
}

const styles = StyleSheet.create({ description: { ...theme.text.small, color: theme.slate } })
