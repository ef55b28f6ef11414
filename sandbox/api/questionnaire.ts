import dayjs from 'dayjs'
import type { getDynamicFormByIdLimitType } from '@/services/common'
import type { addFormData, getDynamicForms, getFormDataById } from '@/services/questionnaire'
import { answers, found, openAnswers, page, Refusal, type Reply } from '../answers'
import { questionnaires, wards } from '../data/questionnaires'
import { perUser } from '../users'

/** What each user has answered, by the id of the questionnaire. */
const filled = perUser(() => new Map<string, { fillDate: string; formData: string }>())

const open = openAnswers({
  'GET /dynamicForm/getDynamicFormByIdLimitType/:id': ({
    params,
  }): Reply<typeof getDynamicFormByIdLimitType> => {
    const { id, formName, schema } = found(questionnaires.find((one) => one.id === params.id))
    return { id, formName, formBody: JSON.stringify(schema) }
  },

  'GET /dynamicForm/wards': () => wards,

  'POST /dynamicForm/addFormData': ({ body, user }): Reply<typeof addFormData> => {
    const { formId, formData } = body
    const { schema } = found(questionnaires.find((one) => one.id === formId))
    if (!user && schema.formCfg?.isNeedLogin) throw new Refusal('登录已过期，请重新登录', 99)
    if (user)
      filled(user).set(formId, { formData, fillDate: dayjs().format('YYYY-MM-DD HH:mm:ss') })
    return null
  },
})

const own = answers({
  'POST /dynamicForm/dynamicForms': ({ body, user }): Reply<typeof getDynamicForms> => {
    const matching = questionnaires.filter(({ formName }) => formName.includes(body.param ?? ''))
    const rows = matching.map(({ id, formName }) => {
      const answer = filled(user).get(id)
      return { id, formName, isFill: answer ? 'Y' : 'N', fillDate: answer?.fillDate }
    })
    return page(rows, body)
  },

  'GET /dynamicForm/getFormDataById/:id': ({ params, user }): Reply<typeof getFormDataById> =>
    filled(user).get(params.id),
})

export const questionnaire = [...open, ...own]
