import type { Page, PageQuery } from './page'
import { request } from './request'

/** A journal that takes contributions at `skipUrl`. */
export type PeriodicalItem = { id: string; title: string; coverUrl?: string; skipUrl?: string }

export const getPeriodicalList = ({ pageIndex, pageSize }: PageQuery) => {
  const data = { pageIndex, pageSize }
  return request<Page<PeriodicalItem>>((api) =>
    api.post('/contributeStar/contributeStars', { data }),
  )
}
