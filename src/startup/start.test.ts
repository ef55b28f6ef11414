/*
 * Runs the real start against the shared store and device storage, so the order of steps matters:
 * the menu is stored before `start()` reads it, and the later saves come from the store
 * subscription that this call leaves behind.
 */
import { Storage } from '@/platform/storage'
import { USER_LOGOUT } from '@/services/auth'
import { getSysStatus } from '@/services/home'
import { store } from '@/store'
import { start } from './start'

test('Home starts with the menu that it showed last, and a sign-out deletes the stored menu', async () => {
  const menuList = [{ functionKey: 'Exam', functionName: '在线考试', functionImgUrl: '/exam.png' }]
  await Storage.save('HOME', { menuList })
  await start()
  // `sysStatus` can't come from storage here, which held only the menu.
  expect(store.getState().home).toMatchObject({ menuList, sysStatus: 1 })

  jest
    .spyOn(globalThis, 'fetch')
    .mockResolvedValue(Response.json({ code: 0, data: { sysStatus: 3 } }))
  await store.dispatch(getSysStatus())
  // The status of the system isn't stored: it may have changed by the next start.
  expect(await Storage.get('HOME')).toEqual({ menuList })

  store.dispatch({ type: USER_LOGOUT })
  expect(await Storage.get('HOME')).toEqual({ menuList: [] })
})
