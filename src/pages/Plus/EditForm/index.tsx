/*
 * Edits a single field of the nurse's profile, and the route's field name decides which input,
 * stored value, draft and check apply. The profile keeps skills as text joined by commas, and the
 * other fields together as JSON in workConfig. Reading takes both apart into form values, and
 * saving puts one field back. A save runs in a fixed order: fetch the profile, merge the change
 * into it, send it, update the store, then tell the nurse.
 */
import type { ReactNode } from 'react'
import { Empty } from '@/components/Empty'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { LocationInput } from '@/components/Form/LocationInput'
import { FormPage } from '@/components/Form/schema/FormPage'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { useDialog } from '@/components/Modal/dialog'
import { SubmitBar } from '@/components/SubmitBar'
import { useNavigation } from '@/hooks/useNavigation'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import type { Answers } from '@/services/formRecord'
import {
  getNurseCertificationInfo,
  nurseUpdate,
  readNurseInfo,
  updateNurseInfo,
} from '@/services/plus/certification'
import type { NurseInfo } from '@/services/plus/types'
import { useDispatch, useSelector } from '@/store'
import { hasContent } from '@/utils/hasContent'
import { SkillSelect } from '../SkillSelect'
import { WeeklyTimeRanges } from './WeeklyTimeRanges'

type FieldName = PlusScreens['EditForm']['fieldName']

/**
 * Each key is also the name under which the form holds the value, so key and name must match. The
 * type demands an entry for each field name of the route.
 */
const fields: { [name in FieldName]: ReactNode } = {
  professionSkills: (
    <FormField name="professionSkills" component={SkillSelect} label="擅长领域" required />
  ),
  address: <FormField name="address" component={LocationInput} label="常驻地址" required />,
  workTimeList: <FormField name="workTimeList" component={WeeklyTimeRanges} label="空闲时间段" />,
}

/**
 * Lays skills and the entries of workConfig side by side, so that the value of a field can be
 * looked up by its name.
 */
function valuesOf(info: NurseInfo): Answers {
  const { skills, workConfig } = readNurseInfo(info)
  return { professionSkills: skills, ...workConfig }
}

/**
 * Skills ['a', 'b'] become "a,b". For another field, the whole workConfig is written again with
 * one entry replaced: a new address goes out together with the workTimeList found in info. So info
 * must be fresh, or old values would overwrite newer ones.
 */
const changesOf = (info: NurseInfo, name: FieldName, value: unknown): NurseInfo =>
  name === 'professionSkills'
    ? { professionSkills: (value as string[]).join() }
    : { workConfig: JSON.stringify({ ...readNurseInfo(info).workConfig, [name]: value }) }

/** Changes one field of the nurse's profile, which patients see. */
export function EditForm({ route }: ScreenProps<PlusScreens, 'EditForm'>) {
  const { fieldName: name } = route.params
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { showAlert } = useDialog()
  const info = useSelector(({ plus }) => plus.info)
  const stored = valuesOf(info)[name]
  // The field name is part of the draft's key, so an unfinished address doesn't turn up among the
  // skills.
  const form = useDraftForm({ [name]: stored }, `nurse_${name}`, {
    changesRecord: hasContent(stored),
  })

  async function save(typed: Answers) {
    // The address and the working hours are stored in one text, which another device may have changed.
    const latest = (await dispatch(getNurseCertificationInfo())) ?? {}
    const changes = changesOf(latest, name, typed[name])
    await dispatch(nurseUpdate({ id: latest.id, ...changes }))
    // Follows the awaited request, so a request that throws leaves the store as it was.
    dispatch(updateNurseInfo(changes))
    showAlert({ type: 'ok', title: '成功', info: '提交成功', onOk: goBack })
  }

  // The name comes from the route, where the type can't rule out an unknown one at run time.
  if (!fields[name]) return <Empty text="不支持的字段类型！" />
  if (!form) return null
  return (
    <Form
      form={form}
      check={({ address }) =>
        name === 'address' && !address ? { address: '请填写常驻地址！' } : undefined
      }
      onSubmit={save}
      failureText="表单提交有误"
    >
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>{fields[name]}</FormPage>
          <SubmitBar label="保存" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}
