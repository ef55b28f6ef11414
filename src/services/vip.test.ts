import type { Failure } from '@/api/failure'
import { carryOut } from './testing'
import { getVipInfo, vip } from './vip'

const member = { vipStatus: 'Y', endDate: '2027/07/21' }

test.each<[string, Failure, object]>([
  ['stays when the network fails', { msg: '网络有误' }, member],
  ['is gone when the server refuses it', { code: 90, msg: '请完善' }, {}],
])('a membership %s', async (_, failure, vipInfo) => {
  const state = { vipInfo: member, vipTypes: [], vipTypeDetail: {} }
  const { after } = await carryOut(getVipInfo(), { failure }, vip, state)
  expect(after).toEqual({ ...state, vipInfo })
})
