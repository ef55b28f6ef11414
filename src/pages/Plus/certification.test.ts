/*
 * Checks the certification rules at two levels: `isOpen` as a plain table of status against
 * screens, and `useCertification` rendered against the app's own store. The hook test is one
 * sequence in which each step builds on the state left by the one before: link, logout, then the
 * server's reason.
 */
import { act, renderHook } from '@testing-library/react-native'
import { createElement, type ReactNode } from 'react'
import { Provider } from 'react-redux'
import { urlQuery } from '@/platform/webPage'
import { logout } from '@/services/auth'
import { updateNurseInfo } from '@/services/plus/certification'
import { store } from '@/store'
import { isOpen, useCertification } from './certification'

/**
 * `filter` keeps this order, so the expected strings must name their screens in the same order.
 */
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
  // Y and undefined have no entry in the table of screens, so they take the fallback that refuses
  // only Home and ApprovalStatus.
  expect(screens.filter((screen) => isOpen(status, screen as never)).join(' ')).toBe(open)
})

test('a nurse reads the reason from her link, and the next user of the phone her own', async () => {
  // The query is changed in place because the hook's module imports this same object. It stays
  // filled after the logout, so the empty result below shows that the link no longer counts for
  // the next user.
  Object.assign(urlQuery, { status: 'N', reason: encodeURIComponent('缺少第二页') })
  const wrapper = (props: { children: ReactNode }) => createElement(Provider, { store, ...props })
  const { result } = renderHook(useCertification, { wrapper })
  expect(result.current).toEqual({ status: 'N', reason: '缺少第二页' })
  await act(async () => store.dispatch(logout()))
  expect(result.current).toEqual({})
  act(() => void store.dispatch(updateNurseInfo({ nurseVerifyReason: '照片已过期' })))
  expect(result.current).toEqual({ reason: '照片已过期' })
})
