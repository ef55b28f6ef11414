import type {
  getCaptcha,
  getDynamicFormById,
  getTokenUuid,
  queryListByModel,
  upload,
} from '@/services/common'
import { answers, found, openAnswers, Refusal, type Reply } from '../answers'
import { drawCaptcha } from '../captcha'
import { careForms } from '../data/careForms'
import { programme, themeForms } from '../data/meetColumns'
import { keepFile } from '../uploads'
import { newId } from '../users'

/** JSON texts, by the name of their dictionary. */
const dictionaries: Record<string, unknown> = {
  /** Who may see what the hospital takes in. */
  payCountCanView: [{ cellPhone: '13800000003' }],
  HN_EXPERT_CONFIG: programme,
}

const open = openAnswers({
  'POST /getCaptcha': ({ body }): Reply<typeof getCaptcha> =>
    drawCaptcha(body.canvasWidth, body.canvasHeight),

  /** The signature by which WeChat lets a page use its functions. */
  'POST /getWxParamater': () => ({ timestamp: '1', noncestr: 'SAMPLE', signature: 'SAMPLE' }),
})

const own = answers({
  'GET /dynamicForm/getDynamicFormById/:id': ({ params }): Reply<typeof getDynamicFormById> => ({
    formBody: JSON.stringify(found(themeForms[params.id] ?? careForms[params.id])),
  }),

  'POST /upload': async ({ files }): Promise<Reply<typeof upload>> => {
    if (!files.length) throw new Refusal('请选择要上传的文件')
    return { filePath: await Promise.all(files.map(keepFile)) }
  },

  'POST /nurseCert/importCard': async ({ user, files: [card] }): Promise<Reply<typeof upload>> => {
    if (!card) throw new Refusal('请上传身份证照片')
    return { url: await keepFile(card), name: user.info.userName, idCardNo: '330100199305120021' }
  },

  'POST /sysDic/queryListByModel': ({ body }): Reply<typeof queryListByModel> =>
    body.dicType in dictionaries ? [{ dicValue: JSON.stringify(dictionaries[body.dicType]) }] : [],

  'POST /getTokenUuid': (): Reply<typeof getTokenUuid> => newId(),
})

export const common = [...open, ...own]
