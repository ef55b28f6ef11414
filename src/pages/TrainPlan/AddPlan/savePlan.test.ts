/*
 * Runs `savePlan` against a fake API client and checks the first request that it posts. GET
 * requests are answered from a table by path, and posts are recorded with their path and data
 * merged into one object, which the tests then match. One test saves new plans for "all
 * departments" under two roles, the other a stored plan whose range was left alone.
 */
import type { ApiClient } from '@/api/client'
import type { HospitalPlan } from '@/services/plan/plans'
import type { Dispatch, RequestAction, RequestContext, Thunk } from '@/services/request'
import { savePlan } from './savePlan'

const ALL = '{"range":"科室","depart":["全部"]}'
const text = (departId: string, departlabel: string[]) =>
  JSON.stringify({ range: '科室', depart: ['全部'], departId, departlabel })

/** Returns the request that is sent when a manager with this role saves a plan. */
async function save(roleType: string, planRange: string, stored?: HospitalPlan) {
  // Filled by `post` while the thunk runs, so it is read after the dispatch has been awaited.
  const sent: Record<string, unknown>[] = []
  const replies: Record<string, unknown> = {
    '/user/getIsManager': { roleType },
    '/user/getAllDepartSubset/0': [{ label: '内科', value: '7' }],
    '/user/getAllDepartSubset/3': [{ label: '一病区', value: '31' }],
  }
  const api = {
    get: async (path: string) => replies[path],
    post: async (path: string, { data }: { data: object }) => sent.push({ path, ...data }),
  } as unknown as ApiClient
  const userInfo = { userId: 'U1', hospitalId: 'h', branch: '3' }
  const getState = () => ({ auth: { token: 't', userInfo } })
  // Stands in for the store: a thunk is called with this same `dispatch`, so nested thunks work,
  // and a plain action has its `promise` run with the fake client.
  const dispatch = ((action: RequestAction<unknown> | Thunk<unknown>) =>
    typeof action === 'function'
      ? action(dispatch, getState as never)
      : action.promise(api, {} as RequestContext)) as Dispatch
  const values = { ...stored, planYear: '2025', planType: '年度护理培训/2025', planRange }
  await dispatch(savePlan(values, stored, undefined))
  return sent[0]
}

// The user's own branch "3" comes first in both lists. "H" asks for the subset of 0 and gets "7",
// so "3,7"; "N" asks for the subset of "3" and gets "31".
test.each([
  ['H', text('3,7', ['内科'])],
  ['N', text('3,31', ['一病区'])],
])('for a manager "%s", "all departments" is sent as a list', async (roleType, planRange) => {
  expect(await save(roleType, ALL)).toMatchObject({
    path: '/hospitalPlan/addHospitalPlan',
    hospitalId: 'h',
    planTime: '2025年',
    planRange,
  })
})

test('an unchanged range is sent exactly as it was stored', async () => {
  // The spaces matter: parsing this text and writing it again with `JSON.stringify` would drop
  // them, and the test would fail.
  const planRange = '{ "range": "科室", "depart": ["全部"] }'
  const stored = { id: '9', planName: '旧', planRange, fid: '1' }
  expect(await save('H', planRange, stored)).toMatchObject({
    path: '/hospitalPlan/editHospitalPlan',
    id: '9',
    planRange,
    fid: '1',
  })
})
