/*
 * Removes one entry from a resume section after the user confirms.
 */
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { useDialog } from '@/components/Modal/dialog'
import { useSubmit } from '@/hooks/useSubmit'
import { changeEntry, changeResume, type Entry, type ResumeSection } from '@/services/recruit'
import { useDispatch } from '@/store'

type DeleteButtonProps = { type: ResumeSection; entry: Entry; onDelete: () => void }

export function DeleteButton({ type, entry, onDelete }: DeleteButtonProps) {
  const dispatch = useDispatch()
  const { ask } = useDialog()
  const { submit, isBusy } = useSubmit(async () => {
    // Passing `from` without a `to` is what makes this a removal; the form's save passes both. The
    // change is a function of the stored text, not a finished text.
    await dispatch(changeResume(type, (stored) => changeEntry(stored, { from: entry })))
    // Reached only if the request succeeds, so a failed removal leaves the user on the form.
    onDelete()
  }, '删除失败')

  async function remove() {
    if (await ask({ type: 'warn', title: '提示', info: '是否删除' })) submit()
  }
  return (
    <Button
      label="删 除"
      loading={isBusy}
      disabled={isBusy}
      style={styles.button}
      onPress={remove}
    />
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
