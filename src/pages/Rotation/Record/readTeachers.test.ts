import { readTeachers } from './readTeachers'

const ofRotation = { teacherIds: '1', teacherNames: '韩梅' }

test.each([
  [{ teacherIds: '7, 8, ,9', teacherNames: '王芳,李娜' }, ofRotation, ['王芳', '李娜']],
  [{}, ofRotation, ['韩梅']],
  [{ teacherIds: '7' }, {}, []],
])('a stage with %j in a rotation with %j has the teachers %j', (stage, rotation, names) => {
  expect(readTeachers(stage, rotation).map(({ name }) => name)).toEqual(names)
})
