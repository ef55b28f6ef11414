/*
 * Serves questionnaires, care forms and rating scales, and keeps the submitted answers in memory.
 * The forms come from the data modules and go out as JSON text. Answers end up in one of three
 * stores: a map for each user, a map of scale answers with user and form in the key, or a map with
 * one JSON string for each study participant. The open routes must cope with a missing user, while
 * the user routes read back what addFormData has put into the map of that user.
 */
import dayjs from 'dayjs'
import type { getDynamicFormByCode, getDynamicFormByIdLimitType } from '@/services/common'
import type {
  addFormData,
  addOrUpdateFormData,
  editFormData,
  getDynamicForms,
  getFormData,
  getFormDataById,
} from '@/services/questionnaire'
import { careForms } from '../data/careForms'
import { questionnaires, wards } from '../data/questionnaires'
import { scales } from '../data/scales'
import { found, openRoutes, page, Refusal, type Reply, userRoutes } from '../routes'
import { perUser } from '../users'

/** What each user has answered, by the id of the questionnaire. */
const filled = perUser(() => new Map<string, { fillDate: string; formData: string }>())

/** The answers to the scales. The keys are "userId formId". */
const sentScales = new Map<string, string>()

/** The answers that participants of a study have given so far, with a section for each form. */
const research = new Map([
  [
    'P1',
    JSON.stringify(
      Object.fromEntries(
        Array.from({ length: 12 }, (_, i) => [
          `form${i + 1}`,
          { note: `第${i + 1}次随访`, createDate: '2025/01/06 09:00:00', isCache: 'N' },
        ]),
      ),
    ),
  ],
])

const forAll = openRoutes({
  'GET /dynamicForm/getDynamicFormByIdLimitType/:id': ({
    params,
  }): Reply<typeof getDynamicFormByIdLimitType> => {
    // The result is destructured at once, so an id that matches no questionnaire has to be stopped
    // by found.
    const { id, formName, schema } = found(questionnaires.find((one) => one.id === params.id))
    return { id, formName, formBody: JSON.stringify(schema) }
  },

  'GET /dynamicForm/getDynamicFormByCode/:code': ({
    params,
  }): Reply<typeof getDynamicFormByCode> => {
    // Care forms win over scales when a code exists in both. Their reply carries only formBody,
    // without an id or a name.
    const careForm = careForms[params.code]
    if (careForm) return { formBody: JSON.stringify(careForm) }
    const { id, formName, schema } = found(scales.find(({ code }) => code === params.code))
    return { id, formName, formBody: JSON.stringify(schema) }
  },

  'POST /dynamicForm/editFormData': ({ body }): Reply<typeof editFormData> => {
    // This must be built exactly as in addFormData, or the earlier answer is not found. User 12
    // and form 7 give "12 7".
    const name = `${body.userId} ${body.formId}`
    // Called only for its check, so that an edit needs an answer sent before.
    found(sentScales.get(name))
    sentScales.set(name, body.formData)
    return null
  },

  'POST /research/common/data/getFormData': ({ body }): Reply<typeof getFormData> => ({
    data: research.get(body.userId),
  }),

  'POST /research/common/data/insertOrUpdate': ({ body }): Reply<typeof addOrUpdateFormData> => {
    // The whole string is replaced and nothing is merged, so body.data has to contain the sections
    // of earlier visits too.
    research.set(body.userId, body.data)
    return null
  },

  'GET /dynamicForm/wards': () => wards,

  'POST /dynamicForm/addFormData': ({ body, user }): Reply<typeof addFormData> => {
    const { userId, formId, formData } = body
    // Scales are stored under the userId from the body, not under the user who is logged in, and
    // return before the login check below.
    if (scales.some(({ id }) => id === formId)) {
      sentScales.set(`${userId} ${formId}`, formData)
      return null
    }
    const { schema } = found(questionnaires.find((one) => one.id === formId))
    // Only a schema that asks for a login refuses visitors. For other forms a visitor gets the
    // normal reply, but the answer is not stored.
    if (!user && schema.formCfg?.isNeedLogin) throw new Refusal('登录已过期，请重新登录', 99)
    if (user)
      filled(user).set(formId, { formData, fillDate: dayjs().format('YYYY-MM-DD HH:mm:ss') })
    return null
  },
})

const forUsers = userRoutes({
  'POST /dynamicForm/dynamicForms': ({ body, user }): Reply<typeof getDynamicForms> => {
    // Without the fallback, includes would turn a missing param into the text "undefined" and
    // search for that.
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

export const questionnaire = [...forAll, ...forUsers]
