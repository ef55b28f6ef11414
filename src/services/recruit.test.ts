import { getPositionDetail, getUserResume, recruit, resumeLists } from './recruit'
import { carryOut } from './testing'

test('one position never shows under another', async () => {
  const first = { reply: { id: '1', positionName: '护士长' } }
  const { after } = await carryOut(getPositionDetail('1'), first, recruit)
  expect(after?.recruitDetail).toEqual(first.reply)
  const second = await carryOut(getPositionDetail('2'), { failure: {} }, recruit, after)
  expect(second.after?.recruitDetail).toEqual({})
})

test('who has no resume has an empty one', async () => {
  const { after } = await carryOut(getUserResume(), { reply: undefined }, recruit)
  expect(after?.resumeInfo).toEqual({})
})

test('a resume keeps the line breaks that were typed into it', () => {
  const jobInfo = '[{"unit":"市医院","jobdes":"白班\r\n夜班"}]'
  expect(resumeLists({ jobInfo, educationInfo: '[{' })).toEqual({
    education: [],
    jobs: [{ unit: '市医院', jobdes: '白班\r\n夜班' }],
  })
})
