/*
 * Lays out the inputs for the person who receives the invoice. The field names must match the keys
 * that `useReceiver` suggests, that `findMistakes` requires and that `save` in `AddInvoice` reads.
 */
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { PhoneInput } from '@/components/Form/PhoneInput'

export const ReceiverFields = () => (
  <>
    <FormField
      name="joinName"
      component={Input}
      label="收票人姓名"
      required
      placeholder="请输入收票人姓名"
      autoComplete="name"
    />
    <FormField
      name="cellPhone"
      component={PhoneInput}
      label="收票人手机"
      required
      placeholder="请输入收票人手机"
      autoComplete="tel"
    />
    <FormField
      name="email"
      component={Input}
      label="收票人邮箱"
      required
      placeholder="请输入收票人邮箱"
      inputMode="email"
      autoComplete="email"
      autoCapitalize="none"
    />
  </>
)
