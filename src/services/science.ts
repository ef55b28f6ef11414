import { parseJson } from '@/utils/json'
import { path } from '@/utils/path'
import { asList, type DataScope, type Page, type PageQuery } from './page'
import { request } from './request'

export type ArticleQuery = Partial<PageQuery> & {
  /** "jkkp" health for everybody, "hlky" nursing research, "ssrd" news. */
  articleType?: string
  dataType?: DataScope
  /** 1: the articles are sent without their content. */
  onlyTitle?: number
  /** "topData": only pinned articles. */
  queryType?: string
}

export type ScienceListItem = {
  id: string
  title: string
  subtitle?: string
  headImg?: string
  publishDate?: string
  /** Only for news: the group, and "Y" once the user has read it. */
  ssrdType?: string
  readStatus?: string
}

export type ScienceDetail = {
  title: string
  /** HTML, or JSON text with HTML, a video and files. */
  content?: string
  /** "Y": one of the user's favourites. */
  collectStatus?: string
}

export const getScienceList = ({ articleType, ...query }: ArticleQuery = {}) => {
  const data = { ...query, articalType: articleType }
  return request<Page<ScienceListItem>>((api) =>
    api.post('/healthScience/healthSciences', { data }),
  )
}

/** Loads the pinned news, unless the query says otherwise. */
export const getNoticeList = (query?: ArticleQuery) =>
  getScienceList({
    pageIndex: 1,
    pageSize: 3,
    queryType: 'topData',
    articleType: 'ssrd',
    ...query,
  })

export const getScienceDetail = (id: string) =>
  request<ScienceDetail>((api) => api.get(path`/healthScience/getHealthScienceById/${id}`))

export const collectArtical = (articalId: string, collectStatus: string) => {
  const data = { articalId, collectStatus }
  return request((api) => api.post('/healthScienceCollect/collectArtical', { data }))
}

/** Marks all news as read. */
export const readAllNotices = () => request((api) => api.get('/healthScience/readAllSsrd/ssrd'))

export type ArticleFile = { name?: string; url?: string }

/** Ignores the empty paragraphs that text editors leave behind. */
const isBlank = (html: string) => !html.replace(/<(?!img\b)[^>]*>|&nbsp;|\s/gi, '')

export function articleContent({ content = '' }: Partial<ScienceDetail> = {}) {
  type Content = { richContent?: string; videoUrl?: string; url?: ArticleFile[] }
  const { richContent, videoUrl, url } = parseJson<Content>(content, { richContent: content })
  const html = richContent ?? ''
  const files = asList(url)
  /** Set if the article is nothing but a file. */
  const onlyFile = files.length === 1 && !videoUrl && isBlank(html) ? files[0] : undefined
  return { html, videoUrl: videoUrl ?? '', files, onlyFile }
}
