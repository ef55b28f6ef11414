import { useRef, useState } from 'react'
import { useForm } from 'react-final-form'
import { StyleSheet, type TextInput, View } from 'react-native'
import { useCountdown } from '@/hooks/useCountdown'
import { useSubmit } from '@/hooks/useSubmit'
import type { RequestAction } from '@/services/request'
import { useDispatch } from '@/store'
import { digitsOf } from '@/utils/numberUtil'
import { validators } from '@/utils/validators'
import { Button } from '../../Button'
import { toast } from '../../Toast/toasts'
import { theme } from '../../theme'
import { FieldBlock } from '../FieldBlock'
import type { FormFieldProps } from '../field'
import { type BoxProps, TextBox } from '../TextBox'
import { askCaptcha } from './SliderCaptcha'

export type CodeInputProps = FormFieldProps<string> &
  BoxProps & {
    /** The field of the form that holds the phone number. */
    phoneField: string
    /** Requests a code. `nonceStr` and `offset` are the solution of a captcha. */
    getCode: (phone: string, nonceStr: string, offset: number) => RequestAction<unknown>
  }

/** A field for the code from an SMS, and the button that requests one. */
export function CodeInput({ phoneField, getCode, ...props }: CodeInputProps) {
  const { input, meta, label = '验证码', required, labelConfig, style, ...box } = props
  const dispatch = useDispatch()
  const form = useForm()
  const { left, start } = useCountdown(60)
  const field = useRef<TextInput>(null)
  const [message, setMessage] = useState('')

  const { submit, isBusy } = useSubmit(
    async (phone: string, nonceStr: string, offset: number) => {
      await dispatch(getCode(phone, nonceStr, offset))
      start()
      // While the field has the focus, the keyboard offers the code as soon as the SMS arrives.
      field.current?.focus()
      toast.show('验证成功，短信验证码已发送至您的手机，请查收!')
    },
    '验证码发送失败',
    setMessage,
  )

  function requestCode() {
    const phone = String(form.getState().values[phoneField] ?? '')
    const mistake = !phone ? '请输入手机号！' : '请输入正确的手机号！'
    if (!validators.mobile(phone)) return setMessage(mistake)
    setMessage('')
    askCaptcha((nonceStr, offset) => submit(phone, nonceStr, offset))
  }

  return (
    <FieldBlock
      {...{ label, required, labelConfig, style }}
      meta={{ ...meta, error: message || meta.error }}
    >
      <View style={styles.row}>
        <View style={styles.box}>
          <TextBox
            accessibilityLabel={label}
            placeholder="请输入验证码"
            inputMode="numeric"
            autoComplete="one-time-code"
            {...box}
            boxRef={field}
            input={input}
            meta={meta}
            text={input.value}
            onType={(text) => input.onChange(digitsOf(text), { isInDraft: false })}
          />
        </View>
        <Button
          type="primary"
          label={left ? `${left} 秒后重发` : '获取验证码'}
          loading={isBusy}
          disabled={isBusy || left > 0}
          style={styles.button}
          labelStyle={styles.label}
          onPress={requestCode}
        />
      </View>
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  box: { flex: 1, minWidth: 0 },
  button: { minWidth: 114, paddingHorizontal: 4 },
  label: theme.text.large,
})
