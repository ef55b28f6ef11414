/*
 * Loads one page of journals; only the two paging fields go out, and the reply passes through
 * `asPage` before the caller gets it.
 */
import { asPage, type Page, type PageQuery } from './page'
import { request } from './request'

/** A journal. Authors submit articles at `skipUrl`. */
export type PeriodicalItem = { id: string; title: string; coverUrl?: string; skipUrl?: string }

export const getPeriodicalList = ({ pageIndex, pageSize }: PageQuery) => {
  const data = { pageIndex, pageSize }
  return request((api) =>
    api.post<Page<PeriodicalItem>>('/contributeStar/contributeStars', { data }).then(asPage),
  )
}
