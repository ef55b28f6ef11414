/*
 * Fetches meetings page by page, and the banners shown with them.
 */
import type { BannerItem } from '../home'
import { asList, type DataScope, type Page, type PageQuery } from '../page'
import { request } from '../request'
import type { MeetInfo } from './types'

/** `isBefore`: 2 still to come, 1 ended, empty for all. */
type MeetQuery = Partial<PageQuery> & { isBefore?: number | ''; dataType?: DataScope }

/**
 * The query is spread last, so it overrides the defaults: `{ pageSize: 10 }` asks for page 1 with
 * 10 entries. A key set to undefined also overrides its default.
 */
export const getMeetList = (query: MeetQuery) => {
  const data = { pageIndex: 1, pageSize: 3, ...query }
  return request<Page<MeetInfo>>((api) => api.post('/meetInfo/meetInfos', { data }))
}

export const getBannerList = () =>
  request((api) => api.get<BannerItem[]>('/meetInfo/banners/meet').then(asList))
