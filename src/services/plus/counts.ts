/*
 * Loads the nurse's summary and badge counts into the `plus` slice, whose reducer converts and
 * adds them.
 */
import { request } from '../request'
import { GET_BADGE_COUNT, GET_NURSE_ORDER } from '.'

export const getNurseOrder = () =>
  request((api) => api.get('/nurseDetail/getNurseOrder'), GET_NURSE_ORDER)

export const getBadgeCount = () =>
  request(
    (api) => api.get('/nurseOrder/getStatisticsList', { cfg: { noLoginPopup: true } }),
    GET_BADGE_COUNT,
  )
