/*
 * Checks that `isRefresher` alone picks the address of an application, and that the form answers
 * leave as JSON text while hospital and branch stay plain strings.
 */
import { applyForBranch } from './hospital'
import { carryOut } from './testing'

test.each([
  ['the hospital where the nurse works', false, '/user/applyForBranch'],
  ['the refresher hospital', true, '/user/applyForRefresherBranch'],
])('applies to %s', async (_, isRefresher, address) => {
  const application = { hospital: 'h', branch: '3', hospitalFormData: { branch: '3' } }
  const { sent } = await carryOut(applyForBranch(isRefresher, application), {})
  const data = { hospital: 'h', branch: '3', hospitalFormData: '{"branch":"3"}' }
  expect(sent).toEqual([['POST', address, { data }]])
})
