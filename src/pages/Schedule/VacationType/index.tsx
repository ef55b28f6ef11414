/*
 * Lists the leave types page by page and opens `LeaveTypeForm` for adding or editing. The sheet's
 * content is both the form's input and the sign that it is open, and the form gets the list's
 * `refresh` to call after a change.
 */
import { StyleSheet, Text } from 'react-native'
import { ListCard } from '@/components/ListCard'
import { useSheet } from '@/components/Modal/useSheet'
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
  // No content means closed. Adding opens it with an empty object, which is truthy, so the form
  // appears, and having no id it creates a new type.
  const form = useSheet<Partial<LeaveType>>()
  return (
    <>
      <PagedList
        list={list}
        renderRow={(type) => (
          <ListCard title={type.name} onPress={() => form.open(type)}>
            <Text style={styles.description}>{type.description}</Text>
          </ListCard>
        )}
      />
      <SubmitBar label="添加假期类型" submit={() => form.open({})} />
      {form.content && (
        <LeaveTypeForm type={form.content} refresh={list.refresh} onClose={form.close} />
      )}
    </>
  )
}

const styles = StyleSheet.create({ description: { ...theme.text.small, color: theme.slate } })
