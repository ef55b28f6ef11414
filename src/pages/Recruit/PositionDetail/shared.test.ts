/*
 * Checks the texts and links built for sharing a position, from one sample with markup in its
 * description and a JSON list as its address.
 */
import type { Position } from '@/services/recruit'
import { appShare, webShare } from './shared'

const position: Position = {
  id: 'a b',
  positionName: '护士长',
  salaryRange: '8K',
  companyName: '市医院',
  positionInfo: `<p>带领<b>三十人</b>的团队</p>${'，'.repeat(50)}`,
  workAddress: '["浙江省","杭州市"]',
}

test('a position shared from the apps has a plain text and the address of its page', () => {
  const { description, link } = appShare(position)
  // The tags go first, then the cut at 40 characters: 8 of visible text leave room for 32 of the
  // 50 commas.
  expect(description).toBe(`带领三十人的团队${'，'.repeat(32)}`)
  expect(new URL(link).searchParams.get('id')).toBe(position.id)
  expect(appShare({ id: '1', positionName: '护士' }).description).toBe('')
})

test('a position shared in WeChat names its employer, and the place and education if known', () => {
  expect(webShare(position)).toEqual({
    title: '护士长（8K）',
    description: '招聘单位：市医院，工作地点：浙江省 杭州市，',
  })
  expect(webShare({ ...position, workAddress: undefined, education: '本科' }).description).toBe(
    '招聘单位：市医院，学历：本科',
  )
})
