import { useRef } from 'react'
import { DialogInput } from '@/components/Modal/DialogInput'
import { useDialog } from '@/components/Modal/dialog'
import { showFailure, toast } from '@/components/Toast/toasts'
import { useSelector } from '@/store'

type Export = {
  title: string
  send: (email: string) => Promise<unknown>
  done: string
}

/** Asks for an e-mail address, to which the server then sends a file. */
export function useEmailExport() {
  const { showConfirm } = useDialog()
  const profileEmail = useSelector(({ auth }) => auth.userInfo.email)
  const email = useRef(profileEmail ?? '')

  return function ask({ title, send, done }: Export) {
    async function submit() {
      if (!email.current) {
        toast.show('请填写您的邮箱！')
        return false
      }
      try {
        await send(email.current)
        toast.show(done)
      } catch (reason) {
        showFailure(reason, '导出失败')
      }
    }
    showConfirm({
      title,
      info: '导出至邮箱？',
      okText: '提交',
      onOk: submit,
      extra: (
        <DialogInput
          aria-label="邮箱"
          defaultValue={email.current}
          placeholder="请输入您的邮箱"
          inputMode="email"
          autoCapitalize="none"
          onChangeText={(text) => {
            email.current = text.trim()
          }}
        />
      ),
    })
  }
}
