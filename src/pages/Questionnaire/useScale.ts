import { useNavigation } from '@react-navigation/native'
import { useLayoutEffect } from 'react'
import { isExpiredLogin } from '@/api/failure'
import { useRecord } from '@/hooks/useRecord'
import { setMiniProgramTitle } from '@/platform/weChatBrowser'
import { confirmUser } from '@/services/auth/account'
import { getDynamicFormByCode } from '@/services/common'
import { type Answers, type FormSchema, formSchema } from '@/services/formRecord'
import { useDispatch, useSelector } from '@/store'
import { ownScales } from './ownScales'
import { findScaleGroup } from './scaleGroups'

export type Scale = {
  formId: string
  formName: string
  schema: FormSchema
  own: ReturnType<typeof ownScales>
  /** Under whom the answers are filed. */
  participant: string
  /** What she has sent before. */
  answers?: Answers
}

/**
 * A scale that begins with what she has answered before, under its own title. `isNamed`: the link says
 * whose answers they are, so that a lapsed login keeps nobody from giving them.
 */
export function useScale(code: string, groupName: string, { isNamed = false } = {}) {
  const dispatch = useDispatch()
  const navigation = useNavigation()
  // Who comes next on this device has answers of her own.
  const userId = useSelector(({ auth }) => auth.userInfo.userId)

  const scale = useRecord(
    `${groupName} ${code} ${userId}`,
    async (): Promise<Scale> => {
      const form = await dispatch(getDynamicFormByCode(code))
      const schema = formSchema(form ?? {})
      if (!schema.form.length) throw { msg: '表单配置错误' }
      const { formName = '', id = '' } = form
      setMiniProgramTitle(formName)
      const isHere = await dispatch(confirmUser({ noLoginPopup: isNamed })).then(
        () => true,
        (reason) => {
          if (isNamed && isExpiredLogin(reason)) return false
          throw reason
        },
      )
      const own = ownScales(isHere ? findScaleGroup(groupName) : undefined)
      const { userId: participant, scales } = await own.read()
      return { formId: id, formName, schema, own, participant, answers: scales[code]?.formData }
    },
    '获取表单失败',
  )

  const title = scale.record?.formName
  useLayoutEffect(() => {
    if (title) navigation.setOptions({ title })
  }, [navigation, title])

  return scale
}
