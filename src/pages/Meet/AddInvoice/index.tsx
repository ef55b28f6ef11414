/*
 * Collects the invoice title and its receiver, and places the order for a meeting's fee. The
 * chosen type decides which title fields are shown, checked and sent. `useReceiver` suggests the
 * receiver, and a picked title overwrites the title fields through `fillIn`. A successful order
 * leads on to `ConfirmOrder`.
 */
import { FormSpy } from 'react-final-form'
import { StyleSheet, Text, View } from 'react-native'
import { changeAll } from '@/components/Form/changes'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { RadioGroup } from '@/components/Form/RadioGroup'
import { FormPage } from '@/components/Form/schema/FormPage'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { OrganisationFields, TitleField } from '@/components/Invoice/OrganisationFields'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import type { Answers } from '@/services/formRecord'
import { addOrder } from '@/services/order/orders'
import type { InvoiceTitleRecord } from '@/services/user'
import { useDispatch } from '@/store'
import { pick } from '@/utils/pick'
import {
  findMistakes,
  type InvoiceValues,
  isForOrganisation,
  ORGANISATION,
  TITLE_FIELDS,
} from './invoice'
import { ReceiverFields } from './ReceiverFields'
import { TitleSearchInput } from './TitleSearchInput'
import { useReceiver } from './useReceiver'

/** The form for the invoice of a meeting's fee. */
export function AddInvoice({ route, navigation }: ScreenProps<MeetScreens, 'AddInvoice'>) {
  const { id: meetId, docNo, liveId, invoiceTypeLimit } = route.params
  const dispatch = useDispatch()
  const receiver = useReceiver(meetId)
  // The form starts as an invoice for an organisation with the suggested receiver. The draft
  // belongs to one `docNo`, so orders don't share their answers.
  const form = useDraftForm({ invoiceType: ORGANISATION, ...receiver }, `invoice-${docNo}`)
  if (!form) return null

  // With `NP` the choice shrinks to the first entry of `TYPES`, which must therefore remain the
  // organisation.
  const types = invoiceTypeLimit === 'NP' ? TYPES.slice(0, 1) : TYPES

  /** Replaces the whole title: fields that the new one lacks become empty. */
  const fillIn = (title: Partial<InvoiceTitleRecord>) =>
    changeAll(form, Object.fromEntries(TITLE_FIELDS.map((field) => [field, title[field] ?? ''])))

  // Empties the title when the type really changes, as an organisation's name and tax number don't
  // suit the other type. Choosing the current type again keeps them. This depends on being called
  // while the form still holds the previous type.
  function chooseType(invoiceType: string | number) {
    if (invoiceType !== form?.getState().values.invoiceType) fillIn({})
  }

  // If the order fails, the rejection skips the navigation and the form stays in place.
  async function save(values: InvoiceValues) {
    const { invoiceType = ORGANISATION, joinName, cellPhone, email } = values
    // Sends the tax number and account details for an organisation alone. For the other type,
    // values left in the form are dropped: `taxNo: '1'` with type 2 doesn't reach the order.
    const title = pick(values, isForOrganisation(values) ? TITLE_FIELDS : ['invoiceTitle'])
    // The next screen uses the `docNo` from the response, not the one from the route.
    const ordered = await dispatch(
      addOrder({
        docNo,
        meetId,
        invoice: { ...title, invoiceType },
        receiver: { joinName, cellPhone, email },
      }),
    )
    // Replaces the form in the history. Its draft is deleted when it is sent, so after a reload the user
    // could otherwise go back to an empty form, as if nothing had been saved.
    navigation.replace('ConfirmOrder', { id: ordered.docNo, liveId })
  }

  return (
    <Form<Answers> form={form} check={findMistakes} onSubmit={save}>
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            <FormField
              name="invoiceType"
              component={RadioGroup}
              label="发票类型"
              dict={types}
              onChange={chooseType}
            />
            <Note text={'*发票信息请从贵单位财务处获取\n*部队医院及个人开票请选择其他开票'} />
            <FormSpy<Answers> subscription={{ values: true }}>
              {({ values }) =>
                isForOrganisation(values) ? (
                  <>
                    <FormField name="invoiceTitle" component={TitleSearchInput} onPick={fillIn} />
                    <OrganisationFields />
                  </>
                ) : (
                  <TitleField />
                )
              }
            </FormSpy>
            <Note text="*自营启用电子普通发票，与纸质普通发票具有同等法律效力，订单完成24小时内在“我的订单”查看" />
            <ReceiverFields />
          </FormPage>
          <SubmitBar label="保存发票" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

/**
 * A line break in `text` starts a new line, which is why the caller passes `\n` within a string
 * expression.
 */
const Note = ({ text }: { text: string }) => (
  <View style={styles.note}>
    <Text style={styles.text}>{text}</Text>
  </View>
)

/**
 * `AddInvoice` takes entries by position, so the order is significant. `isForOrganisation` treats
 * 2 like any value other than `ORGANISATION`.
 */
const TYPES = [
  { label: '单位开票', value: ORGANISATION },
  { label: '其他开票', value: 2 },
]

const styles = StyleSheet.create({
  note: { marginTop: 16 },
  text: { ...theme.text.small, color: theme.slate },
})
