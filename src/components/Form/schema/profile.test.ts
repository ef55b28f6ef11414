import { checkUserForm, fillFromProfile, pickUserInfo } from './profile'

const user = { userName: '林晓雯', gender: '2', email: '', province: '330000' }

test.each([
  [{ userName: '' }, { userName: '林晓雯' }],
  [{ gender: '1' }, { gender: '1' }],
  // Numbers and marks count as no answer.
  [{ province: 5 }, { province: '330000' }],
  // Only what the form asks, and what the profile knows.
  [
    { department: '急诊科', nation: '' },
    { department: '急诊科', nation: '' },
  ],
])('a form that begins with %j begins with %j for her', (initialValues, filled) => {
  expect(fillFromProfile(initialValues, user)).toEqual(filled)
})

test.each([
  [{ mood: 'good' }, undefined],
  [{ userName: '' }, '姓名不能为空'],
  [{ email: '' }, undefined],
  [{ email: 'lin.xiaowen+ward@hospital.example' }, undefined],
  [{ email: 'lin@' }, '邮箱格式错误'],
])('the answers %j get the complaint %s', (answers, complaint) => {
  expect(checkUserForm(answers)).toBe(complaint)
})

test('tells the profile from other answers', () => {
  expect(pickUserInfo({ userName: 'A', mood: 'good' })).toEqual([
    { userName: 'A' },
    { mood: 'good' },
  ])
})
