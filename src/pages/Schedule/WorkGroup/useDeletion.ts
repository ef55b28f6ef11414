import { toast } from '@/components/Toast/toasts'
import { useSubmit } from '@/hooks/useSubmit'
import { deleteWorkGroupList } from '@/services/schedule/shifts'
import { useDispatch } from '@/store'

/** Deletes a combination. The store then removes it from the list. */
export function useDeletion(id = 0, onDelete?: () => void) {
  const dispatch = useDispatch()
  return useSubmit(async () => {
    await dispatch(deleteWorkGroupList(id))
    onDelete?.()
    toast.show('删除成功')
  }, '删除失败')
}
