import { createReducer } from '@reduxjs/toolkit'
import { Platform } from 'react-native'
import { asList, type Page, type PageQuery } from './page'
import { actionCreator, request, requestTypes, type Thunk } from './request'

export type BannerItem = {
  picUrl: string
  picName?: string
  /** "Y": pressing the banner opens the record `skipId` of the type `skipType`. */
  canSkip?: string
  skipId?: string
  skipType?: string
}

/** A button in the grid on Home. `functionKey` is a route name, a URL or a special key. */
export type MobileFunction = { functionKey: string; functionName: string; functionImgUrl: string }

export type SearchResult = {
  id: string
  searchName: string
  searchType: 'course' | 'meet' | 'live' | 'health'
}

type HomeState = {
  banners?: BannerItem[]
  /** A number from the server. Some values hide features. With 1 or 5, the apps don't look for updates. */
  sysStatus: number
  menuList: MobileFunction[]
}
const initialState: HomeState = { sysStatus: Platform.OS === 'web' ? 2 : 1, menuList: [] }

const GET_BANNERS = requestTypes<BannerItem[]>('home', 'GET_BANNERS')
const GET_MENU_LIST = requestTypes<MobileFunction[]>('home', 'GET_MENU_LIST')
const GET_SYS_STATUS = requestTypes<number>('home', 'GET_SYS_STATUS')

/** What Home showed on the last visit. It is shown again until the server responds. */
export type LastHome = Pick<HomeState, 'banners' | 'menuList'>
export const recallHome = actionCreator<{ last: LastHome }>('home', 'RECALL')

export const getBanners = () => request((api) => api.get('/meetInfo/banners/index'), GET_BANNERS)

export const getMuneList = () =>
  request((api) => api.get('/menu/getMobileMenuList/mobileFunction'), GET_MENU_LIST)

let preloaded: { token: string; content: Promise<unknown> } | undefined

export const getHomeContent = (): Thunk<Promise<unknown>> => (dispatch, getState) => {
  const content = preloaded?.token === getState().auth.token ? preloaded.content : undefined
  preloaded = undefined
  return content ?? Promise.all([dispatch(getBanners()), dispatch(getMuneList())])
}

/** Loads Home's content early. Home then uses it once, unless the user has signed in or out. */
export const preloadHome = (): Thunk<void> => (dispatch, getState) => {
  const content = dispatch(getHomeContent())
  content.catch(() => {})
  preloaded = { token: getState().auth.token, content }
}

/** Resolves with `sysStatus`. A missing one counts as 1. */
export const getSysStatus = () =>
  request(async (api) => {
    const reply = await api.get<{ sysStatus?: number | string } | undefined>('/menu/getSysStatus')
    return Number(reply?.sysStatus ?? 1)
  }, GET_SYS_STATUS)

export const search = (query: PageQuery) =>
  request<Page<SearchResult>>((api) => api.post('/commonSearch', { data: query }))

export const home = createReducer(initialState, (on) => {
  on.addCase(recallHome, (state, { last }) => ({ ...state, ...last }))
  on.addCase(GET_BANNERS.success, (state, { result }) => {
    state.banners = asList(result)
  })
  on.addCase(GET_MENU_LIST.success, (state, { result }) => {
    state.menuList = asList(result)
  })
  on.addCase(GET_SYS_STATUS.success, (state, { result }) => {
    state.sysStatus = result
  })
})
