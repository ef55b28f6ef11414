/*
 * Deletes a shift type once the user has agreed, and then leaves the next step to the parent
 * through `onDelete`.
 */
import { StyleSheet } from 'react-native'
import { agreeToDelete } from '@/components/agreeToDelete'
import { Button } from '@/components/Button'
import { toast } from '@/components/Toast/toasts'
import { useSubmit } from '@/hooks/useSubmit'
import { workTypeDelete } from '@/services/schedule/shifts'
import { useDispatch } from '@/store'

export function DeleteButton({ id, onDelete }: { id: number; onDelete: () => void }) {
  const dispatch = useDispatch()
  // If the request throws, the lines after it are skipped: no success message appears and
  // `onDelete` isn't called.
  const { submit, isBusy } = useSubmit(async () => {
    await dispatch(workTypeDelete({ id }))
    toast.show('删除成功!')
    onDelete()
  }, '删除失败')

  // `submit` starts only after the answer, so a refusal sends nothing.
  async function remove() {
    if (await agreeToDelete()) submit()
  }
  return (
    <Button
      label="删除"
      loading={isBusy}
      disabled={isBusy}
      style={styles.button}
      onPress={remove}
    />
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
