import { createViewRecord, getCourseList, getPublishedCourseTaskList } from './task'
import { carryOut } from './testing'

const lesson = { courseFid: '1', courseId: '2' }

test.each([
  [{ courseTaskId: '3' }, { courseTaskId: '3', useType: 'COURSE_TASK' }],
  [{ internshipTaskId: '4' }, { internshipTaskId: '4', useType: 'INTERNSHIP' }],
  [
    { courseTaskId: '3', internshipTaskId: '4' },
    { courseTaskId: '3', useType: 'COURSE_TASK' },
  ],
])('a lesson opened for %j counts towards one task', async (task, named) => {
  const { sent } = await carryOut(createViewRecord({ ...lesson, ...task }), {})
  expect(sent[0]?.[2]).toEqual({ data: { ...lesson, ...named } })
})

test.each([
  [1, 10, true],
  [2, 10, true],
  [2, 4, false],
])('page %i of a task with %i courses has more behind it: %s', async (pageIndex, rows, more) => {
  const query = { pageIndex, pageSize: 10, targetId: '1', isFinish: '' }
  const reply = Array.from({ length: rows }, (_, id) => ({ id }))
  const { result } = (await carryOut(getCourseList(query), { reply })) as {
    result: { count: number }
  }
  expect(result.count > pageIndex * query.pageSize).toBe(more)
})

test('published tasks count under a name of their own', async () => {
  const page = { pageIndex: 1, pageSize: 10 }
  const reply = { list: [{ id: '1' }], total: 11 }
  const action = getPublishedCourseTaskList({ ...page, param: '' })
  expect(await carryOut(action, { reply })).toMatchObject({
    result: { list: reply.list, count: 11 },
  })
})
