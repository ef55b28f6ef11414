/*
 * Runs campaign actions against prepared replies and checks the slice or the result they lead to.
 */
import { activity, getActiveList, getPackageByActiveId } from './activity'
import { carryOut } from './testing'

// An empty list gives an empty id; a hidden campaign keeps its id, and only "Y" shows the link.
test.each([
  ['no campaign', getActiveList(), [], { isShow: false, courseActivityId: '' }],
  [
    'a hidden campaign',
    getActiveList(),
    [{ id: '5', isShow: 'N' }],
    { isShow: false, courseActivityId: '5' },
  ],
  [
    'an open campaign',
    getActiveList(),
    [{ id: '5', isShow: 'Y' }],
    { isShow: true, courseActivityId: '5' },
  ],
])('Home links only to an open campaign: %s', async (_, action, reply, slice) => {
  const { after } = await carryOut(action, { reply }, activity)
  expect(after).toMatchObject(slice)
})

// The fixed title needs both activeId 5 and id 12. Otherwise the title counts courseSum, and a
// missing one counts as 0.
test.each([
  [{ id: '12', activeId: '5', courseSum: 6 }, '6节大咖课程'],
  [{ id: '12', activeId: '6', courseSum: 6 }, '6节课任选'],
  [{ id: '13', activeId: '5' }, '0节课任选'],
])('the package %j is called %s', async (item, title) => {
  const reply = [{ ...item, originalPrice: 99, discountPrice: 9 }]
  expect(await carryOut(getPackageByActiveId('5'), { reply })).toMatchObject({
    result: [{ name: item.id, title, oldAmount: 99, amount: 9 }],
  })
})
