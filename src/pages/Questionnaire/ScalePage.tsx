import { SchemaAnswers } from '@/components/Form/schema/SchemaAnswers'
import { SchemaForm } from '@/components/Form/schema/SchemaForm'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import type { Answers } from '@/services/formRecord'
import { RadioSlider } from './RadioSlider'
import { scaleDraftName } from './scaleStorage'
import { type Scale, useScale } from './useScale'

type ScalePageProps = {
  code: string
  group: string
  /** "EDIT": to fill in the scale. Anything else: to read the answers. */
  type?: string
  /** Only set if the link names the participant: her id and the part of the scale. Each has its own draft. */
  section?: string
  /** Shown after a failure if the server sends no message. */
  failureText: string
  send: (answers: Answers, scale: Scale) => Promise<unknown>
  onDone: () => void
}

/** A scale (a questionnaire with a score), filled in with the user's earlier answers. */
export function ScalePage({
  code,
  group,
  type,
  section = '',
  failureText,
  send,
  onDone,
}: ScalePageProps) {
  const { showAlert } = useDialog()
  const { record: scale, ...loading } = useScale(code, group, { isNamed: !!section })

  if (!scale) return <Notice {...loading} gone="量表不存在" />
  const { schema, participant, answers } = scale
  if (type !== 'EDIT') return <SchemaAnswers schema={schema} answers={schema.initialValues ?? {}} />

  const draft = scaleDraftName(code, participant) + section
  return (
    <SchemaForm
      key={draft}
      schema={answers ? { ...schema, initialValues: answers } : schema}
      draft={draft}
      isLasting
      submitText="提交问卷"
      failureText={failureText}
      customSlot={SLOTS}
      onSubmit={async (typed) => {
        await send(typed, scale)
        showAlert({ type: 'ok', title: '成功', info: '表单提交成功', onOk: onDone })
      }}
    />
  )
}

const SLOTS = { C_SLIDER_SLOT: RadioSlider }
