/*
 * Runs the task requests against a canned reply and checks the body that is sent and the page that
 * is read from the response.
 */
import { createViewRecord, getPublishedCourseTaskList } from './task'
import { carryOut } from './testing'

const lesson = { courseFid: '1', courseId: '2' }

// If both ids are given, the course task wins and `internshipTaskId` must not be sent.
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

test('the count of published tasks is taken from "total"', async () => {
  const page = { pageIndex: 1, pageSize: 10 }
  // The total of 11 differs from the single list entry, so a count taken from the list's length
  // would fail.
  const reply = { list: [{ id: '1' }], total: 11 }
  const action = getPublishedCourseTaskList({ ...page, param: '' })
  expect(await carryOut(action, { reply })).toMatchObject({
    result: { list: reply.list, count: 11 },
  })
})
