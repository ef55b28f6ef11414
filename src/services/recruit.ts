import dayjs from 'dayjs'
import type { RequestConfig } from '@/api/client'
import { refusal } from '@/api/failure'
import { getJsonParse, parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import type { Page, PageQuery } from './page'
import { request, type Thunk } from './request'

export type Position = {
  id: string
  positionName: string
  salaryRange?: string
  education?: string
  positionType?: string
  /** `positionTags` and `workAddress` are lists as JSON text. */
  positionTags?: string
  workAddress?: string
  /** The description as HTML. */
  positionInfo?: string
  companyId?: string
  companyName?: string
  companyType?: string
  /** The contact person. */
  liaison?: string
  cellPhone?: string
  /** When applications end. A date without a time stands for the beginning of that day. */
  endDate?: string
  publishStatus?: string
  /** "Y": one of the user's favourites. */
  isCollect?: string
  isApply?: string
  /** The employer's reply: "W" or "X" received, "N" not suitable, "Z" an interview will follow, "Y" hired. */
  applyStatus?: string
  refuseReason?: string
}

export type Education = {
  schoolStartTime: string
  schoolEndTime: string
  degree: string
  school: string
  major: string
}

export type Job = {
  unitStartTime: string
  unitEndTime: string
  unit: string
  occupation: string
  jobdes: string
}

export type Entry = Education | Job

export type Resume = {
  id?: string
  address?: string
  selfEvaluation?: string
  /** JSON texts, read by `readEntries`. */
  educationInfo?: string
  jobInfo?: string
}

export type ListSection = 'educationInfo' | 'jobInfo'
export type ResumeSection = ListSection | 'address' | 'selfEvaluation'

export const isOpen = ({ publishStatus, endDate }: Position) =>
  publishStatus === 'Y' && !(endDate && dayjs(endDate).isBefore(dayjs()))

export const tagsOf = ({ positionTags }: Position) => parseJson<string[]>(positionTags, [])

/** `type`: empty for all, "collect" favourites, "record" applied for, "view" recently viewed. */
export const getPositionList = (data: PageQuery & { type: string }, cfg?: RequestConfig) =>
  request<Page<Position>>((api) => api.post('/recruitPosition/getPositionList', { data, cfg }))

export const getPositionDetail = (id: string) =>
  request<Position>((api) => api.get(path`/recruitPosition/getPositionById/${id}`))

/** Adds a position to the user's favourites. */
export const addActionRecord = (data: { positionId: string }) =>
  request((api) => api.post('/recruitPosition/addActionRecord', { data }))

export const delActionRecord = (positionId: string) =>
  request((api) => api.get(path`/recruitPosition/delActionRecord/${positionId}`))

export const addPositionApply = (data: { positionId: string; companyId?: string }) =>
  request((api) => api.post('/recruitPosition/addPositionApply', { data }))

/** The numbers of the user's applications, favourites and recently viewed positions. */
export const getCount = () =>
  request<{ recordNum: number; collectNum: number; viewNum: number }>((api) =>
    api.get('/recruitPosition/getCount'),
  )

export const getUserResume = (cfg?: RequestConfig) =>
  request<Resume | undefined>((api) => api.get('/userResume/getUserResumeByUserId', { cfg }))

export const addUserResume = (data: Omit<Resume, 'id'>) =>
  request((api) => api.post('/userResume/addUserResume', { data }))

/** Sections that are left out stay as they are. */
export const editUserResume = (data: Resume) =>
  request((api) => api.post('/userResume/editUserResume', { data }))

/**
 * Changes one section of the latest record: another device, or an attempt whose response was lost, may have
 * changed the resume.
 */
export const changeResume =
  (section: ResumeSection, change: (stored?: string) => string): Thunk<Promise<void>> =>
  async (dispatch) => {
    const resume = await dispatch(getUserResume())
    const content = change(resume?.[section])
    if (!resume?.id) await dispatch(addUserResume({ [section]: content }))
    else if (content !== resume[section]) {
      const isText = section === 'address' || section === 'selfEvaluation'
      const others = isText ? resume : { id: resume.id }
      await dispatch(editUserResume({ ...others, [section]: content }))
    }
  }

// The entries of a resume --------------------------------------------------------------------------

/** Some stored texts contain line breaks that aren't escaped, which JSON doesn't allow. */
const escapeBreaks = (text: string) =>
  text.replace(/"(?:[^"\\]|\\.)*"/gs, (quoted) =>
    quoted.replace(/\p{Cc}/gu, (letter) => JSON.stringify(letter).slice(1, -1)),
  )

/** Returns undefined for invalid JSON, not an empty list: the text still contains the user's history. */
export function readEntries<Of extends Entry>(stored = ''): Of[] | undefined {
  if (!stored.trim()) return []
  const entries = getJsonParse(escapeBreaks(stored))
  // A list can have gaps, where an entry was once stored beyond its end. They are undefined here, not null.
  return Array.isArray(entries) ? entries.filter((entry) => typeof entry === 'object') : undefined
}

/** Such as "2011-2015". */
export const timeOf = (entry: Entry) =>
  ('school' in entry
    ? [entry.schoolStartTime, entry.schoolEndTime]
    : [entry.unitStartTime, entry.unitEndTime]
  )
    .filter(Boolean)
    .join('-')

/** Identifies an entry by its content: entries have no ids, and their positions change. */
export const nameOf = (entry: Entry) =>
  `${'school' in entry ? entry.school : entry.unit} ${timeOf(entry)}`

const placeOf = (entries: Entry[], one?: Entry) => {
  const text = JSON.stringify(one)
  return entries.findIndex((other) => JSON.stringify(other) === text)
}

type EntryChange = {
  /** The entry as the user opened it, by which it is found again; undefined for a new one. */
  from?: Entry
  /** The entry that an earlier attempt may have stored instead. */
  sent?: Entry
  /** Undefined to delete the entry. */
  to?: Entry
  /** The user has agreed to replace a section that can't be read. */
  mayReplace?: boolean
}

/**
 * Returns the new text of the section, unchanged if an earlier attempt has already arrived. Throws if the
 * entry no longer exists.
 */
export function changeEntry(
  stored: string | undefined,
  { from, sent, to, mayReplace }: EntryChange,
): string {
  const entries = readEntries(stored) ?? (mayReplace ? [] : undefined)
  if (!entries) throw refusal('已保存的内容无法读取，请返回后重新打开')
  const place = Math.max(placeOf(entries, from), placeOf(entries, sent))
  if (place < 0 && (!to || placeOf(entries, to) >= 0)) return stored ?? '[]'
  if (place < 0 && from) throw refusal('这条经历已在别处修改或删除，请返回后重新打开')
  entries.splice(place < 0 ? entries.length : place, 1, ...(to ? [to] : []))
  return JSON.stringify(entries)
}

/**
 * Whether the user can apply for positions: the resume needs a text about her and at least one education. An
 * education list that can't be read is accepted, too.
 */
export const isComplete = (resume?: Resume) =>
  !!resume?.selfEvaluation?.trim() && readEntries(resume.educationInfo)?.length !== 0
