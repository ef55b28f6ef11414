import { useEffect } from 'react'
import { useIsOnHomeTab } from '@/navigation/homeTab'
import type { Dispatch } from '@/services/request'
import { getVersion } from '@/services/versions'
import { useDispatch } from '@/store'
import { askConsent } from './consent'
import { showMaintenance } from './maintenance'
import { offerUpdate } from './update'

/** Runs each time the Home tab comes to the front. */
export function useCheckApp() {
  const dispatch = useDispatch()
  const isHome = useIsOnHomeTab()
  useEffect(() => {
    // Without a network there is nothing to tell: the screens say so themselves.
    if (isHome) checkApp(dispatch).catch(() => {})
  }, [isHome, dispatch])
}

async function checkApp(dispatch: Dispatch) {
  const wasAsked = await askConsent()
  const versions = (await dispatch(getVersion())) ?? {}
  // One thing at a time: who has just agreed hears of a maintenance at her next visit.
  if (!wasAsked && (await showMaintenance(versions.maintenance))) return
  await offerUpdate(dispatch, versions)
}
