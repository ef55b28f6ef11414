import { DialogInput } from '@/components/Modal/DialogInput'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { useSubmit } from '@/hooks/useSubmit'
import { getRoomByInviteCode, joinBattleRoom } from '@/services/battleRoom'
import { useDispatch } from '@/store'

/** Returns a function that asks for the invitation code of a battle, and joins it. */
export function useJoin(onJoin: () => void) {
  const dispatch = useDispatch()
  const { showConfirm } = useDialog()

  const { submit: join } = useSubmit(async (code: string) => {
    if (!code) throw { msg: '请输入邀请码' }
    const { id } = (await dispatch(getRoomByInviteCode(code))) ?? {}
    if (!id) throw { msg: '房间不存在或邀请码无效' }
    await dispatch(joinBattleRoom(id, code))
    toast.show('加入成功！')
    onJoin()
  }, '加入失败')

  return function askForCode() {
    let typed = ''
    const type = (text: string) => {
      typed = text
    }
    showConfirm({
      title: '加入房间',
      extra: (
        <DialogInput
          aria-label="邀请码"
          placeholder="请输入邀请码"
          autoCapitalize="none"
          autoFocus
          onChangeText={type}
        />
      ),
      okText: '确认',
      // The dialog stays open until the user has joined, and keeps what she typed.
      onOk: () => join(typed.trim()),
    })
  }
}
