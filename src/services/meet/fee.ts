import { path } from '@/utils/path'
import { asList } from '../page'
import { request } from '../request'
import type { InvoiceTitleRecord } from '../user'
import type { MeetForOrder } from './types'

export const getMeetInfoForOrder = (id: string) =>
  request<MeetForOrder>((api) => api.get(path`/meetInfo/getMeetInfoForOrder/${id}`))

/** `fileReceipt` and `studentProofUrl` are the addresses of uploaded files. */
export const uploadJoinReceipt = (
  fileReceipt: string,
  meetId: string,
  studentProofUrl?: string,
) => {
  const data = { fileReceipt, meetId, studentProofUrl }
  return request((api) => api.post('/meetInfo/uploadJoinReceipt', { data }))
}

/** Stores the answers of a registration form, or of the form for the deposit. `formData` is JSON text. */
export const addMeetTransferInvoice = (meetId: string, formData: string) =>
  request((api) => api.post('/meetInfo/addMeetTransferInvoice', { data: { meetId, formData } }))

export const findInvoiceTitles = (param: string) =>
  request((api) =>
    api.post<InvoiceTitleRecord[]>('/meetInfo/findInvoiceTitles', { data: { param } }).then(asList),
  )
