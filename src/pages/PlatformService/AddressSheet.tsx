/*
 * Shows the address form in a sheet and hands the answers to the caller on confirmation.
 * `useDraftForm` supplies one form object that both `Form` and `DynamicForm` receive, so the
 * fields drawn from the schema and the submit work on the same answers. The confirm button sits in
 * the sheet's bar and calls the `submit` of the surrounding `Form`, which is given `findMistakes`
 * as its check.
 */
import { StyleSheet, Text } from 'react-native'
import { Form } from '@/components/Form/Form'
import { DynamicForm } from '@/components/Form/schema/DynamicForm'
import { findMistakes } from '@/components/Form/schema/rules'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { Sheet, SheetBar, SheetFields } from '@/components/Modal/Sheet'
import { theme } from '@/components/theme'
import type { Answers, FormSchema } from '@/services/formRecord'

type AddressSheetProps = {
  schema: FormSchema
  answers: Answers
  onClose: () => void
  onConfirm: (answers: Answers) => Promise<unknown>
}

/** Asks where to send the service pack, before the user pays the deposit. */
export function AddressSheet({ schema, answers, onClose, onConfirm }: AddressSheetProps) {
  // The later spread wins: an answer that already exists replaces the schema's initial value for
  // the same field.
  const form = useDraftForm({ ...schema.initialValues, ...answers }, 'deposit')
  // The hook can return no form, and nothing is drawn until it does.
  if (!form) return null
  return (
    <Sheet isForm label="填写邮寄地址" onClose={onClose}>
      <Form
        form={form}
        check={(typed) => findMistakes(schema, typed)}
        onSubmit={onConfirm}
        failureText="支付失败，请重试"
      >
        {({ submit }) => (
          <>
            <SheetBar title="填写邮寄地址" onClose={onClose} onConfirm={submit} />
            <SheetFields>
              <Text style={styles.notice}>
                请填写邮寄地址，<Text style={styles.strong}>提交后无法修改</Text>，请认真填写。
              </Text>
              <DynamicForm
                disableScrollView
                formData={schema.form}
                relatedList={schema.relatedList}
                form={form}
              />
            </SheetFields>
          </>
        )}
      </Form>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  notice: { ...theme.text.normal, color: theme.slate },
  strong: { color: theme.primaryColor, fontWeight: 'bold' },
})
