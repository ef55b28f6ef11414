import { useEffect } from 'react'
import { useIsOnHomeTab } from '@/navigation/homeTab'
import type { Dispatch } from '@/services/request'
import { getVersion } from '@/services/versions'
import { useDispatch } from '@/store'
import { askConsent } from './consent'
import { showMaintenance } from './maintenance'
import { offerUpdate } from './update'

/** Runs each time the user comes to the Home tab. */
export function useCheckApp() {
  const dispatch = useDispatch()
  const isHome = useIsOnHomeTab()
  useEffect(() => {
    // No message if the network fails: the screens show one already.
    if (isHome) checkApp(dispatch).catch(() => {})
  }, [isHome, dispatch])
}

async function checkApp(dispatch: Dispatch) {
  const wasAsked = await askConsent()
  const versions = (await dispatch(getVersion())) ?? {}
  // Directly after the consent, no maintenance notice is shown. It waits for the next visit to the Home tab.
  if (!wasAsked && (await showMaintenance(versions.maintenance))) return
  await offerUpdate(dispatch, versions)
}
