import { isOpen } from './certification'

const screens = ['Home', 'ApprovalStatus', 'NurseHome', 'OrderDetail', 'ApplyForm', 'TaskComplate']

/** The first screen of each row is the one that the nurse starts on. */
test.each([
  ['X', 'not applied', 'Home ApprovalStatus ApplyForm TaskComplate'],
  ['S', 'expired', 'Home ApprovalStatus ApplyForm TaskComplate'],
  ['W', 'under review', 'ApprovalStatus ApplyForm TaskComplate'],
  ['N', 'refused', 'ApprovalStatus ApplyForm TaskComplate'],
  ['M', 'not offered by her hospital', 'ApprovalStatus ApplyForm TaskComplate'],
  ['Y', 'valid', 'NurseHome OrderDetail ApplyForm TaskComplate'],
  [undefined, 'unknown', 'NurseHome OrderDetail ApplyForm TaskComplate'],
])('a nurse with the status %s (%s) can open %s', (status, _, open) => {
  expect(screens.filter((screen) => isOpen(status, screen as never)).join(' ')).toBe(open)
})
