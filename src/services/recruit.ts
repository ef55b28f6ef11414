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
  /** JSON texts of lists, read by `parseJson`. */
  positionTags?: string
  workAddress?: string
  /** The description as HTML. */
  positionInfo?: string
  companyId?: string
  companyName?: string
  companyType?: string
  /** Whom to ask. */
  liaison?: string
  cellPhone?: string
  /** The last day to apply. */
  endDate?: string
  publishStatus?: string
  /** "Y": one of the user's favourites. */
  isCollect?: string
  isApply?: string
  /** The answer: "W" or "X" received, "N" no match, "Z" an interview will follow, "Y" hired. */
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

/** Whether the employer still takes applications. */
export const isOpen = ({ publishStatus, endDate }: Position) =>
  publishStatus === 'Y' && !(endDate && dayjs(endDate).isBefore(dayjs()))

export const tagsOf = ({ positionTags }: Position) => parseJson<string[]>(positionTags, [])

/** `type`: empty for all, "collect" favourites, "record" applied for, "view" seen lately. */
export const getPositionList = (data: PageQuery & { type: string }, cfg?: RequestConfig) =>
  request<Page<Position>>((api) => api.post('/recruitPosition/getPositionList', { data, cfg }))

export const getPositionDetail = (id: string) =>
  request<Position>((api) => api.get(path`/recruitPosition/getPositionById/${id}`))

/** Makes a position a favourite. */
export const addActionRecord = (data: { positionId: string }) =>
  request((api) => api.post('/recruitPosition/addActionRecord', { data }))

export const delActionRecord = (positionId: string) =>
  request((api) => api.get(path`/recruitPosition/delActionRecord/${positionId}`))

export const addPositionApply = (data: { positionId: string; companyId?: string }) =>
  request((api) => api.post('/recruitPosition/addPositionApply', { data }))

/** How many positions the user has applied for, keeps as favourites and has seen lately. */
export const getCount = () =>
  request<{ recordNum: number; collectNum: number; viewNum: number }>((api) =>
    api.get('/recruitPosition/getCount'),
  )

/** Nothing comes where she has no resume yet. */
export const getUserResume = (cfg?: RequestConfig) =>
  request<Resume | undefined>((api) => api.get('/userResume/getUserResumeByUserId', { cfg }))

export const addUserResume = (data: Omit<Resume, 'id'>) =>
  request((api) => api.post('/userResume/addUserResume', { data }))

/** Sections that are left out stay as they are. */
export const editUserResume = (data: Resume) =>
  request((api) => api.post('/userResume/editUserResume', { data }))

/**
 * Changes one section, as the server has it at this moment: another device may have changed the
 * resume, and an answer that got lost may have made the first one.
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

/** Some stored descriptions hold line breaks as they were typed, which JSON doesn't allow. */
const escapeBreaks = (text: string) =>
  text.replace(/"(?:[^"\\]|\\.)*"/gs, (quoted) =>
    quoted.replace(/\p{Cc}/gu, (letter) => JSON.stringify(letter).slice(1, -1)),
  )

/** The entries of a section. Nothing for a text that can't be read: it still holds her history. */
export function readEntries<Of extends Entry>(stored = ''): Of[] | undefined {
  if (!stored.trim()) return []
  const entries = getJsonParse(escapeBreaks(stored))
  // An entry that was once put behind the end of its list has left gaps before it.
  return Array.isArray(entries) ? entries.filter((entry) => typeof entry === 'object') : undefined
}

/** From when to when, as far as an entry says so. */
export const timeOf = (entry: Entry) =>
  ('school' in entry
    ? [entry.schoolStartTime, entry.schoolEndTime]
    : [entry.unitStartTime, entry.unitEndTime]
  )
    .filter(Boolean)
    .join('-')

/** Names an entry by what it says, for entries have no ids, and their places change. */
export const nameOf = (entry: Entry) =>
  `${'school' in entry ? entry.school : entry.unit} ${timeOf(entry)}`

const placeOf = (entries: Entry[], one?: Entry) => {
  const text = JSON.stringify(one)
  return entries.findIndex((other) => JSON.stringify(other) === text)
}

/** An entry is known by what it held when she opened it: its place may have changed since. */
type EntryChange = {
  /** None for a new one. */
  from?: Entry
  /** What an earlier attempt may have put in its place. */
  sent?: Entry
  /** None to take it out. */
  to?: Entry
  /** She has agreed that it takes the place of a text that can't be read. */
  mayReplace?: boolean
}

/**
 * The text of a section after a change of one entry. A change that has arrived already, although its
 * answer got lost, changes nothing. Throws where the entry is gone.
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

/** Enough to apply with: who she is in her own words, and what she has learned. */
export const isComplete = (resume?: Resume) =>
  !!resume?.selfEvaluation?.trim() && readEntries(resume.educationInfo)?.length !== 0
