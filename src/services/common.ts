import type { RequestConfig } from '@/api/client'
import { config } from '@/config'
import { path } from '@/utils/path'
import type { DynamicFormRecord, OptionSource } from './formRecord'
import { withNumbers } from './numbers'
import { asList, type Page, type PageQuery } from './page'
import { request } from './request'

export type UploadResult = {
  /** The addresses of the stored files. */
  filePath?: string[]
  /** Only for identity cards: the picture, and the number and name that the server has read from it. */
  url?: string
  idCardNo?: string
  name?: string
}

/** A picture with a hole, and the block that the user slides into it. */
export type Captcha = {
  /** Sent with the request for an SMS code. */
  nonceStr: string
  canvasSrc: string
  blockSrc: string
  blockY: number
  blockWidth: number
  blockHeight: number
  blockTargetX: number
}

/** `dicValue` is JSON text. */
type DictionaryEntry = { dicValue?: string }

/** `formData` contains the file in its field "file". */
export const upload = ({ type, formData }: { type?: string; formData: FormData }) => {
  const address = type === 'ID_CARD' ? '/nurseCert/importCard' : '/upload'
  return request<UploadResult>((api) =>
    api.post(address, { data: formData, cfg: { isUpload: true } }),
  )
}

export const getDynamicFormById = (id: string, cfg: RequestConfig) =>
  request<DynamicFormRecord>((api) => api.get(path`/dynamicForm/getDynamicFormById/${id}`, { cfg }))

export const getDynamicFormByCode = (code: string) =>
  request<DynamicFormRecord>((api) => api.get(path`/dynamicForm/getDynamicFormByCode/${code}`))

export const getDynamicFormByIdLimitType = (id: string) =>
  request<DynamicFormRecord>((api) => api.get(path`/dynamicForm/getDynamicFormByIdLimitType/${id}`))

export const getFormData = ({ method, url, params = {} }: OptionSource) =>
  request((api) => {
    type Options = Record<string, unknown>[]
    const options =
      method === 'get' ? api.get<Options>(url) : api.post<Options>(url, { data: params })
    return options.then(asList)
  })

export const searchRecords = (address: string, data: PageQuery) =>
  request<Page<object> | object[] | undefined>((api) => api.post(address, { data }))

export const getCaptcha = (data: { canvasWidth: number; canvasHeight: number }) =>
  request(async (api) => {
    const captcha = await api.post<Captcha>('/getCaptcha', { data, cfg: { auth: 'anon' } })
    return withNumbers(captcha, ['blockY', 'blockWidth', 'blockHeight', 'blockTargetX'])
  })

export const queryListByModel = (data: { dicType: string }) =>
  request((api) => api.post<DictionaryEntry[]>('/sysDic/queryListByModel', { data }).then(asList))

/** Reports another user's message to the comment service. */
export const onComplain = (data: object) =>
  request((api) => api.post(`${config.commentApi}/messages`, { data }))

/** Resolves with an id for signing in once on the website where authors submit articles. */
export const getTokenUuid = () => request<string>((api) => api.post('/getTokenUuid'))
