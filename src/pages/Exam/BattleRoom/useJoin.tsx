import { StyleSheet, TextInput } from 'react-native'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { getRoomByInviteCode, joinBattleRoom } from '@/services/battleRoom'
import { useDispatch } from '@/store'

/** Asks for the code of a battle, and takes her there. */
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
        <TextInput
          aria-label="邀请码"
          placeholder="请输入邀请码"
          placeholderTextColor={theme.slate}
          autoCapitalize="none"
          autoFocus
          style={styles.input}
          onChangeText={type}
        />
      ),
      okText: '确认',
      // It stays open with her code until she is in.
      onOk: () => join(typed.trim()),
    })
  }
}

const styles = StyleSheet.create({
  input: {
    alignSelf: 'stretch',
    minHeight: 44,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: '#DDE2EB',
    borderRadius: 8,
    color: theme.black,
    fontSize: 16,
  },
})
