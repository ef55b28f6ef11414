/*
 * Lets a user apply once to become a promoter, and gives her a link with her id only after that.
 * The figures are the same for everybody.
 */
import type { getPromoterQrcode, getPromotionInfo } from '@/services/user'
import { answers, Refusal, type Reply } from './answers'
import { perUser } from './users'

const promoters = perUser(() => ({ hasApplied: false }))

export const promoterAnswers = answers({
  'POST /promotion/share/applyShareUser': ({ user }) => {
    // The flag is set on the stored object itself, so that later requests for the link see it.
    const promoter = promoters(user)
    if (promoter.hasApplied) throw new Refusal('您已经是推广员')
    promoter.hasApplied = true
  },

  'GET /promotion/share/myPromotionShareLink': ({ user }): Reply<typeof getPromoterQrcode> =>
    promoters(user).hasApplied ? `{site}/home?promoter=${user.info.userId}` : undefined,

  'GET /promotion/share/getMyObject': ({ user }): Reply<typeof getPromotionInfo> => ({
    userName: user.info.userName,
    batchNo: '2026-08',
    ...{ loginCount: 36, registerCount: 12, courseOrderCount: 4, vipOrderCount: 1 },
  }),
})
