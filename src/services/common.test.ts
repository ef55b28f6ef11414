import { getFormData } from './common'
import { carryOut } from './testing'

const rows = [{ label: '急诊', value: '1' }]

test.each([
  [{ method: 'get' }, 'GET', undefined, rows],
  [{ method: 'GET', params: { type: 1 } }, 'POST', { data: { type: 1 } }, { list: rows }],
  [{}, 'POST', { data: {} }, { list: rows, count: 1 }],
])('the options of %j are requested by %s', async (source, method, options, reply) => {
  const { sent, ...outcome } = await carryOut(getFormData({ url: '/dic', ...source }), { reply })
  expect(sent).toEqual([options ? [method, '/dic', options] : [method, '/dic']])
  expect(outcome).toMatchObject({ result: rows })
})
