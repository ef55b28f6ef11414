/*
 * Loads and changes the nurse's own record. Requests that pass request types from the index get
 * their results stored by the `success` cases of the `plus` reducer. `certification` and
 * `nurseUpdate` pass none, so the store keeps the old record until `updateNurseInfo` is dispatched
 * or the record is loaded again.
 */
import { parseJson } from '@/utils/json'
import { asPage, type Page, type PageQuery } from '../page'
import { request } from '../request'
import {
  GET_CERTIFICATION_COUNT,
  GET_NURSE_CERTIFICATION_INFO,
  GET_SERVICE_COLUMN_LIST_INFO,
  UPDATE_NURSE_INFO,
} from '.'
import type { BankCard, NurseInfo, NurseRating, ServiceColumn, WorkConfig } from './types'

export const getNurseCertificationInfo = () =>
  request((api) => api.get('/nurseDetail/getNurseCertificationInfo'), GET_NURSE_CERTIFICATION_INFO)

export const certification = (data: NurseInfo) =>
  request((api) => api.post('/nurseCert/certification', { data }))

export const nurseUpdate = (data: NurseInfo) =>
  request((api) => api.post('/nurseDetail/nurseUpdate', { data }))

/** Updates the store after the server has accepted a change, without loading the record again. */
export const updateNurseInfo = (changes: NurseInfo) => UPDATE_NURSE_INFO({ payload: changes })

/**
 * Unpacks the fields that hold several values in one text. Empty names are dropped, so "a,,b"
 * gives ["a", "b"], and a missing text gives [].
 */
export const readNurseInfo = ({ professionSkills, workConfig, bankCardJson }: NurseInfo) => ({
  skills: professionSkills?.split(',').filter(Boolean) ?? [],
  workConfig: parseJson<WorkConfig>(workConfig, {}),
  bankCard: parseJson<Partial<BankCard>>(bankCardJson, {}),
})

export const getCertificationCount = () =>
  request((api) => api.get('/nurseCert/getCertificationCount'), GET_CERTIFICATION_COUNT)

export const getServiceColumnList = () => {
  // Asks for everything as one page, because the reducer replaces all options with the list of a
  // single reply.
  const data = { pageIndex: 1, pageSize: 9999 }
  return request(
    (api) =>
      api.post<Page<ServiceColumn>>('/serviceColumn/serviceColumnList', { data }).then(asPage),
    GET_SERVICE_COLUMN_LIST_INFO,
  )
}

/** Resolves with the ratings that patients gave the nurse. */
export const getNurseList = (data: PageQuery) =>
  request<Page<NurseRating>>((api) => api.post('/nurseDetail/getNurseList', { data }))
