/*
 * Checks how entries of a resume are read and changed, when a resume is complete, and how a change
 * reaches the server. A section such as `educationInfo` is a list stored as JSON text, so changing
 * one entry means rewriting the list without harming the others. The cases with repeated changes
 * cover a request that took effect although the user tries again.
 */
import type { ApiClient } from '@/api/client'
import {
  changeEntry,
  changeResume,
  type Education,
  isComplete,
  type Job,
  type Resume,
  readEntries,
} from './recruit'
import type { Dispatch, RequestAction, RequestContext } from './request'

const school = (name: string): Education => ({
  schoolStartTime: '2011',
  schoolEndTime: '2015',
  degree: '本科',
  school: name,
  major: '护理学',
})
/**
 * `map` returns a plain array, so the cast restores the three entries that the destructuring
 * relies on.
 */
const [first, second, third] = ['甲', '乙', '丙'].map(school) as [Education, Education, Education]
const stored = JSON.stringify([first, second])

test('a resume keeps the line breaks that were typed into it', () => {
  // The line break between "[" and "{" is valid JSON, but the raw one inside `jobdes` isn't:
  // `JSON.parse` alone would throw here.
  const text = '[\n  {"unit":"市\\"一\\"院","jobdes":"白班\r\n夜班"}\n]'
  expect(readEntries<Job>(text)).toEqual([{ unit: '市"一"院', jobdes: '白班\r\n夜班' }])
})

// `from` is the entry to replace and `to` its new content; without `to` it is deleted. `sent` is
// an earlier attempt at a new entry: if it is in the list, `to` takes its place, otherwise `to` is
// appended.
test.each([
  ['a new entry', {}, { to: third }, [first, second, third]],
  ['a changed entry', {}, { from: first, to: third }, [third, second]],
  ['a deleted entry', {}, { from: first }, [second]],
  ['the only entry is deleted', { stored: JSON.stringify([first]) }, { from: first }, []],
  ['the first entry', { stored: undefined }, { to: first }, [first]],
  [
    'a new entry in a list with a gap',
    { stored: JSON.stringify([null, first]) },
    { to: third },
    [first, third],
  ],
  ['a new entry that has already arrived', {}, { to: second }, [first, second]],
  ['a new entry, corrected after it arrived', {}, { sent: second, to: third }, [first, third]],
  [
    'a new entry, corrected although it never arrived',
    {},
    { sent: school('丁'), to: third },
    [first, second, third],
  ],
  ['a changed entry that has already arrived', {}, { from: third, to: second }, [first, second]],
  [
    'a changed entry that is now equal to another one',
    {},
    { from: first, to: second },
    [second, second],
  ],
  ['a deleted entry that is already gone', {}, { from: third }, [first, second]],
])('the other entries of a resume stay the same: %s', (_, beginning, change, entries) => {
  // A `stored` key in `beginning` wins even when it is undefined, which is how the case without a
  // list gets past the default.
  expect(JSON.parse(changeEntry({ stored, ...beginning }.stored, change))).toEqual(entries)
})

test('a change to an entry that no longer exists fails, and does not replace another entry', () => {
  // Neither entry is in the list. If `to` were there, the change would count as already made.
  expect(() => changeEntry(stored, { from: third, to: school('丁') })).toThrow()
})

// A list that can't be read counts as filled in, but an empty one doesn't, nor does an evaluation
// of blanks.
test.each<[Resume | undefined, boolean]>([
  [{ selfEvaluation: '细心', educationInfo: stored }, true],
  [{ selfEvaluation: '细心', educationInfo: '[{' }, true],
  [{ selfEvaluation: '细心', educationInfo: '[]' }, false],
  [{ selfEvaluation: ' ', educationInfo: stored }, false],
  [undefined, false],
])('the resume %j is complete: %s', (resume, complete) => {
  expect(isComplete(resume)).toBe(complete)
})

describe('a change to a section of a resume', () => {
  let sent: [string, unknown][]
  beforeEach(() => {
    sent = []
  })
  const changeAt = (resume: Resume | null, ...change: Parameters<typeof changeResume>) => {
    const api = {
      get: async () => {
        // null stands for a failed load, whereas {} is the reply for a user without a resume.
        if (resume === null) throw { msg: '网络有误' }
        return resume
      },
      post: async (path: string, { data }: { data: unknown }) => sent.push([path, data]),
    } as unknown as ApiClient
    const dispatch = ((action: RequestAction<unknown>) =>
      action.promise(api, {} as RequestContext)) as Dispatch
    return changeResume(...change)(dispatch, () => ({}) as never)
  }

  test('is made in the latest record of the server', async () => {
    const resume = { id: '7', address: '杭州', educationInfo: stored }
    await changeAt(resume, 'address', () => '宁波')
    await changeAt(resume, 'educationInfo', (text) => changeEntry(text, { from: first }))
    // A new address is sent with the rest of the record, a new list only with the id. The second
    // request has no address because this server doesn't store the first change.
    expect(sent).toEqual([
      ['/userResume/editUserResume', { ...resume, address: '宁波' }],
      ['/userResume/editUserResume', { id: '7', educationInfo: JSON.stringify([second]) }],
    ])
  })

  test('creates a resume only if the user has none', async () => {
    await changeAt({}, 'address', () => '宁波')
    // A failed load must not be mistaken for a missing resume, or a second one would be created.
    await expect(changeAt(null, 'address', () => '宁波')).rejects.toEqual({ msg: '网络有误' })
    expect(sent).toEqual([['/userResume/addUserResume', { address: '宁波' }]])
  })
})
