import { StatusBar } from 'react-native'
import { setNavigationBarButtons, setNavigationBarHidden } from './navigationBar'
import { lockLandscape, lockPortrait } from './orientation'

/** Whether the screen turns along with a video that fills it. */
export const doesScreenTurn = true

/** Turns the screen and takes the system's bars away, until the returned function is called. */
export function takeWholeScreen(): () => void {
  // A tablet beside another app doesn't turn: the video then fills what it has.
  lockLandscape().catch(() => {})
  StatusBar.setHidden(true, 'fade')
  setNavigationBarHidden(true)

  return () => {
    lockPortrait().catch(() => {})
    StatusBar.setHidden(false, 'fade')
    setNavigationBarHidden(false)
    setNavigationBarButtons('dark')
  }
}
