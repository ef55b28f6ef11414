/*
 * Answers requests that several parts of the app share: captchas, form definitions, uploads,
 * platform settings and new ids. The handlers that need no user are built with `openRoutes`, the
 * others with `userRoutes`, and both end up in one exported list. Drawing, storing and id making
 * are left to other modules, so the handlers here only check the input and shape the reply.
 */
import type {
  getCaptcha,
  getDynamicFormById,
  getTokenUuid,
  queryListByModel,
  upload,
} from '@/services/common'
import { drawCaptcha } from '../captcha'
import { careForms } from '../data/careForms'
import { programme, themeForms } from '../data/meetColumns'
import { found, openRoutes, Refusal, type Reply, userRoutes } from '../routes'
import { storeFile } from '../uploads'
import { newId } from '../users'

/** Settings of the platform, by their `dicType`. */
const dictionaries: Record<string, unknown> = {
  /** The users who may see the income of the hospital. */
  payCountCanView: [{ cellPhone: '13800000003' }],
  HN_EXPERT_CONFIG: programme,
}

const forAll = openRoutes({
  'POST /getCaptcha': ({ body }): Reply<typeof getCaptcha> =>
    drawCaptcha(body.canvasWidth, body.canvasHeight),

  /** The signature without which WeChat doesn't let a page use its functions. */
  'POST /getWxParamater': () => ({ timestamp: '1', noncestr: 'SAMPLE', signature: 'SAMPLE' }),
})

/**
 * A form id is looked up in `themeForms` first, so an id present in both tables gives the theme
 * form.
 */
const forUsers = userRoutes({
  'GET /dynamicForm/getDynamicFormById/:id': ({ params }): Reply<typeof getDynamicFormById> => ({
    formBody: JSON.stringify(found(themeForms[params.id] ?? careForms[params.id])),
  }),

  'POST /upload': async ({ files }): Promise<Reply<typeof upload>> => {
    // Without this check an empty upload would succeed with an empty `filePath` list.
    if (!files.length) throw new Refusal('请选择要上传的文件')
    return { filePath: await Promise.all(files.map(storeFile)) }
  },

  'POST /nurseCert/importCard': async ({ user, files: [card] }): Promise<Reply<typeof upload>> => {
    if (!card) throw new Refusal('请上传身份证照片')
    // The name comes from the user's record and the number is fixed; the picture itself is stored
    // but not read.
    return { url: await storeFile(card), name: user.info.userName, idCardNo: '330100199305120021' }
  },

  'POST /sysDic/queryListByModel': ({ body }): Reply<typeof queryListByModel> =>
    body.dicType in dictionaries ? [{ dicValue: JSON.stringify(dictionaries[body.dicType]) }] : [],

  'POST /getTokenUuid': (): Reply<typeof getTokenUuid> => newId(),
})

export const common = [...forAll, ...forUsers]
