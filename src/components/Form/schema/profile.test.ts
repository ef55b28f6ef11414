import { checkUserForm, fillFromProfile, pickUserInfo } from './profile'

const user = { userName: '林晓雯', gender: '2', email: '', province: '330000' }

test.each([
  [{ userName: '' }, { userName: '林晓雯' }],
  [{ gender: '1' }, { gender: '1' }],
  // `hasContent` treats numbers as empty.
  [{ province: 5 }, { province: '330000' }],
  // No field is added to the form, and a field that the profile lacks stays as it is.
  [
    { department: '急诊科', nation: '' },
    { department: '急诊科', nation: '' },
  ],
])('the profile completes the initial values %j to %j', (initialValues, filled) => {
  expect(fillFromProfile(initialValues, user)).toEqual(filled)
})

test.each([
  [{ mood: 'good' }, undefined],
  [{ userName: '' }, '姓名不能为空'],
  [{ email: '' }, undefined],
  [{ email: 'lin.xiaowen+ward@hospital.example' }, undefined],
  [{ email: 'lin@' }, '邮箱格式错误'],
])('the answers %j get the message %s', (answers, message) => {
  expect(checkUserForm(answers)).toBe(message)
})

test('separates the profile from the other answers', () => {
  expect(pickUserInfo({ userName: 'A', mood: 'good' })).toEqual([
    { userName: 'A' },
    { mood: 'good' },
  ])
})
