import { isRefused, refusal } from '@/api/failure'
import { showFailure } from '@/components/Toast/toasts'
import { useRecord } from '@/hooks/useRecord'
import { setMiniProgramTitle } from '@/platform/weChatBrowser'
import { confirmUser } from '@/services/auth/account'
import { getDynamicFormByIdLimitType } from '@/services/common'
import { type Answers, type FormSchema, formAnswers, formSchema } from '@/services/formRecord'
import { getFormDataById } from '@/services/questionnaire'
import { useDispatch, useSelector } from '@/store'
import { getJsonParse } from '@/utils/json'
import { answerStorage } from '../device'

type Questionnaire = {
  schema: FormSchema
  /** What the user has answered before. */
  answers?: Answers
  mustSignIn?: boolean
  /** The form is filled in from her profile. */
  isAboutUser?: boolean
}

/** Loads a questionnaire with the user's earlier answers. With `isFresh`, one that needs a login opens empty. */
export function useQuestionnaire(id: string, isFresh: boolean) {
  const dispatch = useDispatch()
  const token = useSelector(({ auth }) => auth.token)

  async function load(): Promise<Questionnaire> {
    const record = await dispatch(getDynamicFormByIdLimitType(id))
    const schema = formSchema(record ?? {})
    if (!schema.form.length) throw refusal('问卷配置错误')
    setMiniProgramTitle(record.formName ?? '')

    if (!needsLogin(schema)) {
      const answers = await answerStorage(id).read()
      // If the login has expired, a colleague may be using the device. She must not see the stored answers.
      if (answers) await dispatch(confirmUser())
      return { schema, answers }
    }
    if (!token) return { schema, mustSignIn: true }
    return isFresh ? { schema, isAboutUser: true } : { schema, answers: await readAnswers() }
  }

  async function readAnswers(): Promise<Answers | undefined> {
    try {
      const { formData } = (await dispatch(getFormDataById(id))) ?? {}
      return getJsonParse(formData) && formAnswers({ formData })
    } catch (failure) {
      // Without an answer, she may have filled it in already. She must not see an empty form.
      if (!isRefused(failure)) throw failure
      showFailure(failure, '获取问卷数据失败')
      return undefined
    }
  }

  return useRecord(`${id}${isFresh}`, load, '获取问卷失败')
}

export const needsLogin = ({ formCfg }: FormSchema) => formCfg?.isNeedLogin === 'Y'
