/*
 * Lets the user rearrange the department's members and stores the new order. `useMembers` supplies
 * the rows, `OrderedList` hands the rearranged array to `save`, and the list is loaded again
 * afterwards. The card at the top shows the signed-in user from the store, independently of the
 * members.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Notice } from '@/components/Notice'
import { Photo } from '@/components/Photo'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { type DepartmentMember, orderDepartmentUserList } from '@/services/schedule/department'
import { useDispatch, useSelector } from '@/store'
import { OrderedList } from './components/OrderedList'
import { useMembers } from './useMembers'

/** The department's members. Every plan lists them in the order that is chosen here. */
export function PersonList() {
  const dispatch = useDispatch()
  const { headimgurl, userName, jobTitle } = useSelector(({ auth }) => auth.userInfo)
  const { list, loading } = useMembers()

  async function save(members: DepartmentMember[]) {
    // The position in the array becomes `orderNum`, starting at 0, so the whole list has to be
    // sent: a partial one would give out the same numbers again. `orderId` and `branch` go back as
    // they came.
    const order = members.map(({ userId, orderId, branch }, orderNum) => ({
      userId,
      orderId,
      branch,
      orderNum,
    }))
    // If this rejects, the toast and the reload are skipped, and the error passes to the caller of
    // `onSave`.
    await dispatch(orderDepartmentUserList(order))
    toast.show('人员排序成功')
    await loading.reload()
  }

  // An empty list shows the notice whether it is still loading, has failed or has no members.
  if (!list.length) return <Notice {...loading} />
  return (
    <>
      <View style={styles.head}>
        <Photo src={headimgurl} icon="user" style={styles.photo} />
        <View>
          <Text style={styles.name}>{userName}</Text>
          <Text style={styles.title}>{jobTitle}</Text>
        </View>
      </View>
      <OrderedList
        title="科室成员"
        rows={list}
        keyOf={({ userId }) => userId}
        textsOf={(member) => ({
          title: member.userName,
          text: [member.jobTitle, member.level].filter(Boolean).join('  |  '),
        })}
        onSave={save}
        failureText="人员排序失败"
      />
    </>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    padding: 20,
    backgroundColor: theme.white,
  },
  photo: { width: 60, height: 60, borderRadius: 30 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  title: { ...theme.text.normal, color: theme.slate },
})
