import { applyForBranch, hospital, inviteOtherIntoHospital } from './hospital'
import { carryOut } from './testing'

test.each([
  ['her own hospital', false, '/user/applyForBranch'],
  ['the one she learns at', true, '/user/applyForRefresherBranch'],
])('applies to %s', async (_, isRefresher, address) => {
  const application = { hospital: 'h', branch: '3', hospitalFormData: { branch: '3' } }
  const { sent } = await carryOut(applyForBranch(isRefresher, application), {})
  const data = { hospital: 'h', branch: '3', hospitalFormData: '{"branch":"3"}' }
  expect(sent).toEqual([['POST', address, { data }]])
})

test('an invitation leaves the hospital on screen as it is', async () => {
  const state = { hospitalInfo: { userName: '市立医院' }, inviteResult: '' }
  const action = inviteOtherIntoHospital('138')
  const { after } = await carryOut(action, { reply: '已邀请' }, hospital, state)
  expect(after).toEqual({ ...state, inviteResult: '已邀请' })
})
