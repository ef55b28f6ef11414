/*
 * Creates an invoice title or edits an existing one, depending on whether the route has an `id`.
 * `TitleEdit` loads the record if there is one, and then mounts `TitleForm`, which keeps a draft,
 * checks the answers and saves them. After a successful save it shows a toast and goes back.
 */
import { Form } from '@/components/Form/Form'
import { FormPage } from '@/components/Form/schema/FormPage'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { findTitleMistakes } from '@/components/Invoice/findTitleMistakes'
import { OrganisationFields, TitleField } from '@/components/Invoice/OrganisationFields'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import type { InvoiceTitleScreens, ScreenProps } from '@/routes/routes'
import { addOnce, matches } from '@/services/addOnce'
import type { Answers } from '@/services/formRecord'
import {
  addTitle,
  editTitle,
  getTitleDetail,
  getTitleList,
  type InvoiceTitleRecord,
} from '@/services/user'
import { useDispatch } from '@/store'

/** A new invoice title, or one of hers to mend. */
export function TitleEdit({ route }: ScreenProps<InvoiceTitleScreens, 'TitleEdit'>) {
  const dispatch = useDispatch()
  const id = route.params?.id
  // Hooks can't be called conditionally, so this one also runs for a new title. It then uses the
  // key `new` and resolves to undefined without a request.
  const { record, ...loading } = useRecord(
    id ?? 'new',
    async () => (id ? dispatch(getTitleDetail(id)) : undefined),
    '发票抬头加载失败',
  )
  // Must precede the check of `record`: a new title never has one and would end in the notice.
  if (!id) return <TitleForm />
  return record ? <TitleForm record={record} /> : <Notice {...loading} gone="发票抬头不存在" />
}

/**
 * The presence of `record` switches the draft's key, the request and the toast from adding to
 * editing.
 */
function TitleForm({ record }: { record?: InvoiceTitleRecord }) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  // The draft's key contains the id, so drafts of different titles stay apart: a record with id 7
  // uses `title-7`, and a new title uses `title-new`.
  const form = useDraftForm({ ...record }, `title-${record?.id ?? 'new'}`, {
    changesRecord: !!record,
  })
  if (!form) return null

  async function save(values: Answers, { mayHaveArrived }: EarlierAttempt) {
    const title = values as InvoiceTitleRecord
    // Gives `addOnce` the means to recognise a title that an earlier attempt has already added:
    // whether that may have happened, the list to look in and the test for equality.
    const look = { mayHaveArrived, list: getTitleList, isSame: matches(title) }
    // The answers are spread last and so win over the loaded record, which supplies properties
    // that the form doesn't hold, such as the id.
    if (record) await dispatch(editTitle({ ...record, ...title }))
    else await dispatch(addOnce(addTitle(title), look))
    toast.show(record ? '修改成功' : '新增成功')
    goBack()
  }

  return (
    <Form form={form} check={findMistakes} onSubmit={save} failureText="保存失败">
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            <TitleField />
            <OrganisationFields />
          </FormPage>
          <SubmitBar label="保存发票" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

/**
 * The later spreads win, so an empty name or tax number gets its own message whatever
 * `findTitleMistakes` says about that field.
 */
const findMistakes = (title: Answers) => ({
  ...findTitleMistakes(title),
  ...(!title.invoiceTitle && { invoiceTitle: '*必填信息不能为空' }),
  ...(!title.taxNo && { taxNo: '*必填' }),
})
