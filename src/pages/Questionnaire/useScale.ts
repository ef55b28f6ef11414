import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { isExpiredLogin, refusal } from '@/api/failure'
import { useRecord } from '@/hooks/useRecord'
import { setMiniProgramTitle } from '@/platform/weChatBrowser'
import { confirmUser } from '@/services/auth/account'
import { getDynamicFormByCode } from '@/services/common'
import { type Answers, type FormSchema, formSchema } from '@/services/formRecord'
import { useDispatch, useSelector } from '@/store'
import { findScaleGroup } from './scaleGroups'
import { scaleStorage } from './scaleStorage'

export type Scale = {
  formId: string
  formName: string
  schema: FormSchema
  storage: ReturnType<typeof scaleStorage>
  /** The id under which the answers are sent. */
  participant: string
  /** What the user has sent before. */
  answers?: Answers
}

/**
 * Loads a scale with the user's earlier answers, and shows its title. `isNamed`: the link names the
 * participant, so the scale can be filled in even if the login has expired.
 */
export function useScale(code: string, groupName: string, { isNamed = false } = {}) {
  const dispatch = useDispatch()
  const navigation = useNavigation()
  // The scale loads again for another user, who has other answers.
  const userId = useSelector(({ auth }) => auth.userInfo.userId)

  const scale = useRecord(
    `${groupName} ${code} ${userId}`,
    async (): Promise<Scale> => {
      const form = await dispatch(getDynamicFormByCode(code))
      const schema = formSchema(form ?? {})
      if (!schema.form.length) throw refusal('表单配置错误')
      const { formName = '', id = '' } = form
      setMiniProgramTitle(formName)
      const isLoginValid = await dispatch(confirmUser({ noLoginPopup: isNamed })).then(
        () => true,
        (reason) => {
          if (isNamed && isExpiredLogin(reason)) return false
          throw reason
        },
      )
      const storage = scaleStorage(isLoginValid ? findScaleGroup(groupName) : undefined)
      const { userId: participant, scales } = await storage.read()
      return { formId: id, formName, schema, storage, participant, answers: scales[code]?.formData }
    },
    '获取表单失败',
  )

  const title = scale.record?.formName
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title })
  }, [navigation, title])

  return scale
}
