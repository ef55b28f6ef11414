import { useRef } from 'react'
import { DialogInput } from '@/components/Modal/DialogInput'
import { useDialog } from '@/components/Modal/dialog'
import { showFailure, toast } from '@/components/Toast/toasts'
import { useSelector } from '@/store'

type Export = {
  title: string
  /** Asks the server to send the file. */
  send: (email: string) => Promise<unknown>
  done: string
}

/** Asks where a file shall go; the server sends it there by mail. */
export function useEmailExport() {
  const { showConfirm } = useDialog()
  const own = useSelector(({ auth }) => auth.userInfo.email)
  /** What she has typed last. */
  const email = useRef(own ?? '')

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
