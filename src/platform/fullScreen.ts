import { StatusBar } from 'react-native'
import { setNavigationBarButtons, setNavigationBarHidden } from './navigationBar'
import { lockLandscape, lockPortrait } from './orientation'

/** Whether the app can rotate the screen for a video. */
export const doesScreenTurn = true

/** Rotates the screen and hides the system's bars, until the returned function is called. */
export function takeWholeScreen(): () => void {
  // On a tablet in split screen, this fails: the video then fills only the app's part of the screen.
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
