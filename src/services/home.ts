import { createReducer } from '@reduxjs/toolkit'
import { Platform } from 'react-native'
import { asList, type Page, type PageQuery } from './page'
import { actionCreator, request, requestTypes, type Thunk } from './request'

export type BannerItem = {
  picUrl: string
  picName?: string
  /** "Y": a press opens the record `skipId` of the kind `skipType`. */
  canSkip?: string
  skipId?: string
  skipType?: string
}

/** A cell of the function grid. Its key names the route it opens, or is an address. */
export type MobileFunction = { functionKey: string; functionName: string; functionImgUrl: string }

/** A row of the search over everything. */
export type SearchResult = {
  id: string
  searchName: string
  searchType: 'course' | 'meet' | 'live' | 'health'
}

type HomeState = {
  banners?: BannerItem[]
  /** Which parts the platform has opened for this kind of client; 1 and 5 offer no updates. */
  sysStatus: number
  menuList: MobileFunction[]
}
const initialState: HomeState = { sysStatus: Platform.OS === 'web' ? 2 : 1, menuList: [] }

const GET_BANNERS = requestTypes<BannerItem[]>('home', 'GET_BANNERS')
const GET_MENU_LIST = requestTypes<MobileFunction[]>('home', 'GET_MENU_LIST')
const GET_SYS_STATUS = requestTypes<{ sysStatus?: number | string }>('home', 'GET_SYS_STATUS')

/** What Home shows of the last visit, until the server answers. */
export type LastHome = Pick<HomeState, 'banners' | 'menuList'>
export const recallHome = actionCreator<{ last: LastHome }>('home', 'RECALL')

export const getBanners = () => request((api) => api.get('/meetInfo/banners/index'), GET_BANNERS)

export const getMuneList = () =>
  request((api) => api.get('/menu/getMobileMenuList/mobileFunction'), GET_MENU_LIST)

let ahead: { token: string; content: Promise<unknown> } | undefined

/** The banners and the menu, for the slice to keep. */
export const getHomeContent = (): Thunk<Promise<unknown>> => (dispatch, getState) => {
  const known = ahead?.token === getState().auth.token ? ahead.content : undefined
  ahead = undefined
  return known ?? Promise.all([dispatch(getBanners()), dispatch(getMuneList())])
}

/** Asks for them before Home does. It takes that answer once, unless somebody signs in or out before. */
export const askAheadForHome = (): Thunk<void> => (dispatch, getState) => {
  const content = dispatch(getHomeContent())
  content.catch(() => {})
  ahead = { token: getState().auth.token, content }
}

export const getSysStatus = () => request((api) => api.get('/menu/getSysStatus'), GET_SYS_STATUS)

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
    state.sysStatus = Number(result.sysStatus)
  })
})
