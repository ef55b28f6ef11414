import { useState } from 'react'
import { Text } from 'react-native'
import { Button } from '@/components/Button'
import { MessageBar } from '@/components/MessageBar'
import { useDialog } from '@/components/Modal/dialog'
import { ScrollPage } from '@/components/ScrollPage'
import { TextButton } from '@/components/TextButton'
import { useCountdown } from '@/hooks/useCountdown'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useSubmit } from '@/hooks/useSubmit'
import { startOver } from '@/routes/rootNavigation'
import { validators } from '@/utils/validators'
import { CodeCells } from './CodeCells'
import { pageStyles } from './pageStyles'

type CodePageProps = {
  /** The number that has received the code. */
  cellPhone?: string
  onSend: (code: string) => Promise<unknown>
  onResend: () => Promise<unknown>
  /** Shown when `onSend` has succeeded. Then the user has to sign in again. */
  success: string
  failure: string
}

const LENGTH = 4

/** Asks for the code of an SMS, and passes it to `onSend`. */
export function CodePage({ onSend, onResend, success, failure, ...props }: CodePageProps) {
  // A link to this page may contain any text in place of the number.
  const cellPhone = validators.mobile(props.cellPhone) ? props.cellPhone : ''
  const { showAlert } = useDialog()
  const [code, setCode] = useState('')
  const [message, setMessage] = useState('')
  const { left, start } = useCountdown(60, true)

  const { submit: send, isBusy } = useSubmit(
    async (typed: string) => {
      await onSend(typed)
      showAlert({
        type: 'ok',
        title: '成功',
        info: success,
        okText: '知道了',
        onOk: () => startOver('Auth'),
      })
    },
    failure,
    setMessage,
  )

  useLoginChanges({
    onSignOut() {
      // The number isn't that of the next user of the device. While the code is being sent, the user signs out
      // herself, because her account is deleted, and a dialog tells her so.
      if (!isBusy) startOver('Home')
    },
  })

  const { submit: resend } = useSubmit(
    async () => {
      if (!cellPhone) throw { msg: '手机号有误' }
      await onResend()
      start()
    },
    '验证码发送失败',
    setMessage,
  )

  function type(typed: string) {
    if (isBusy) return
    setCode(typed)
    if (typed.length === LENGTH) send(typed)
  }

  return (
    <ScrollPage contentContainerStyle={pageStyles.page}>
      <Text style={pageStyles.title}>输入验证码</Text>
      <Text style={pageStyles.text}>验证码已发送至{cellPhone}</Text>
      <CodeCells length={LENGTH} code={code} onChange={type} />
      {left ? (
        <Text style={pageStyles.text}>{left}秒后重新获取</Text>
      ) : (
        <TextButton type="primary" text="发送验证码" style={pageStyles.link} onPress={resend} />
      )}
      <MessageBar msg={message} />
      <Button
        type="primary"
        label="确定"
        loading={isBusy}
        disabled={isBusy || code.length < LENGTH}
        style={pageStyles.button}
        onPress={() => send(code)}
      />
    </ScrollPage>
  )
}
