import { useEffect } from 'react'
import { loginPopup } from '@/components/LoginPopup'
import { closePanels } from '@/components/Modal/panels'
import { toast } from '@/components/Toast/toasts'
import { onOtherTabLoginChange } from '@/platform/otherTabs'
import { startOver } from '@/routes/rootNavigation'
import { followLogin } from '@/services/auth'
import { useDispatch } from '@/store'

/** Signs the user in and out together with the browser's other tabs, which share one login. */
export function useOtherTabs() {
  const dispatch = useDispatch()
  useEffect(
    () =>
      onOtherTabLoginChange(async (userId) => {
        const isSomebodyElse = await dispatch(followLogin(userId))
        loginPopup.closeLoginPopup()
        if (!isSomebodyElse) return
        // The open dialogs and sheets belong to the previous user.
        closePanels()
        startOver('Home')
        toast.show(userId ? '您已在其他页面切换账户' : '您已在其他页面退出登录')
      }),
    [dispatch],
  )
}
