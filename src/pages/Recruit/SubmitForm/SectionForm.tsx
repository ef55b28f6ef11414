import { Form } from '@/components/Form/Form'
import { FormPage } from '@/components/Form/schema/FormPage'
import type { EarlierAttempt } from '@/components/Form/unanswered'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import { changeEntry, changeResume, type Entry, type ResumeSection } from '@/services/recruit'
import { useDispatch } from '@/store'
import { DeleteButton } from './DeleteButton'
import { findMistakes, type SectionValues } from './findMistakes'
import { sectionFields } from './sectionFields'

type SectionFormProps = {
  type: ResumeSection
  /** The name under which the device stores the draft. */
  draft: string
  values: SectionValues
  /** The entry to change. Missing for a new one. */
  entry?: Entry
  /** The stored entries can't be read, so saving replaces them. */
  isBroken?: boolean
  onDone: () => void
}

export function SectionForm({ type, draft, values, entry, isBroken, onDone }: SectionFormProps) {
  const dispatch = useDispatch()
  const { showAlert, ask } = useDialog()
  // When the user leaves the form, the draft of a new text or entry is kept. Changes to a stored one are
  // discarded.
  const changesRecord = Object.values(values).some(Boolean)
  const form = useDraftForm(values, draft, { changesRecord })

  async function save(typed: SectionValues, { mayHaveArrived }: EarlierAttempt) {
    const text = type === 'address' || type === 'selfEvaluation' ? typed[type] : undefined
    const sent = mayHaveArrived && ({ ...entry, ...mayHaveArrived } as Entry)
    const change = { from: entry, sent, to: typed as Entry, mayReplace: isBroken }
    await dispatch(changeResume(type, (stored) => text ?? changeEntry(stored, change)))
    showAlert({ type: 'ok', title: '提示', info: '提交成功', onOk: onDone })
  }

  if (!form) return null
  return (
    <Form
      form={form}
      check={(typed) => findMistakes(type, typed)}
      agree={async () => !isBroken || ask(REPLACE)}
      onSubmit={save}
      failureText="提交有误"
    >
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>{sectionFields[type]}</FormPage>
          <SubmitBar label="保  存" submit={submit} isBusy={isBusy}>
            {entry && <DeleteButton type={type} entry={entry} onDelete={onDone} />}
          </SubmitBar>
        </>
      )}
    </Form>
  )
}

const REPLACE = {
  type: 'warn',
  title: '提示',
  info: '已保存的内容无法读取，保存后将被新内容替换',
  okText: '仍然保存',
} as const
