import { createReducer } from '@reduxjs/toolkit'
import { path } from '@/utils/path'
import { asList } from './page'
import { request, requestTypes } from './request'

/** Courses that are sold together in a campaign. */
export type CoursePackage = {
  id: string
  activeId: string
  /** How many courses the buyer may choose. */
  courseSum?: number
  originalPrice?: number | string
  discountPrice?: number | string
}

/** `name` is the id that the order sends. */
export type PayOption = {
  name: string
  title: string
  oldAmount?: number | string
  /** An option without a price can't be bought. */
  amount?: number | string
  disabled?: boolean
}

export type VipGroup = { grouponJoinList?: { grouponId: string; headimgurl?: string }[] }

const packageTitle = ({ id, activeId, courseSum = 0 }: CoursePackage) =>
  // The courses of this package are fixed.
  String(activeId) === '5' && String(id) === '12' ? '6节大咖课程' : `${courseSum}节课任选`

const payOption = (item: CoursePackage): PayOption => ({
  name: item.id,
  title: packageTitle(item),
  oldAmount: item.originalPrice,
  amount: item.discountPrice,
})

const initialState = {
  /** Whether the Home tab shows a link to the campaign. */
  isShow: false,
  courseActivityId: '',
}

const GET_ACTIVITY_INFO = requestTypes<{ id: string; isShow?: string }[] | undefined>(
  'activity',
  'GET_ACTIVITY_INFO',
)

// Courses --------------------------------------------------------------------------------------

export const getActiveList = () =>
  request((api) => api.get('/new/course/active/getActiveList'), GET_ACTIVITY_INFO)

/** Resolves with the number of courses that the user has paid for and not yet chosen. */
export const getUnUsePackageCount = () => {
  const cfg = { noLoginPopup: true }
  return request(
    async (api) => Number(await api.get('/new/course/active/getUnUsePackageCount', { cfg })) || 0,
  )
}

/** `activeId` is the id of the campaign. */
export const getPackageByActiveId = (activeId: string) =>
  request(async (api) => {
    const packages = await api.get<CoursePackage[]>(
      path`/new/course/active/getPackageByActiveId/${activeId}`,
    )
    return asList(packages).map(payOption)
  })

/** Chooses the course `id` as one of those that the user has paid for. */
export const changeCourse = (data: { id: string; courseName: string }) =>
  request((api) => api.post('/new/course/active/changeCourse', { data }))

/** The coupon that the user got for sharing the campaign. `isDelete` is "N" while it can be used. */
export type RedPacket = { id: string; isDelete: string }

export const getActiveShare = (activeId: string) =>
  request<RedPacket | undefined>((api) => api.get(path`/share/getActiveShare/${activeId}`))

export const courseActiveShare = (data: { shareId: string; type: 'courseActive' }) =>
  request((api) => api.post('/share/courseActiveShare', { data }))

// Group purchase of a membership ---------------------------------------------------------------

export const getVipGroupInfo = (data: { vipType: string; id: string }) =>
  request<VipGroup | undefined>((api) => api.post('/vip/groupon/info/getObject', { data }))

export const getVipGroupPayList = () =>
  request((api) =>
    api
      .post<{ id: string; money: number }[]>('/vip/groupon/config/listObjects', { data: {} })
      .then(asList),
  )

export const activity = createReducer(initialState, (on) => {
  on.addCase(GET_ACTIVITY_INFO.success, (state, { result }) => {
    const current = result?.[0]
    state.isShow = current?.isShow === 'Y'
    state.courseActivityId = current?.id ?? ''
  })
})
