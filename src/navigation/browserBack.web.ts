import { useEffect } from 'react'
import { isBackHeard } from '@/platform/backPress'
import { countClosed, useHistoryBeforeReload } from './historyBeforeReload.web'

/**
 * In WeChat, the phone's back is the browser's, which leaves the page. While a dialog, a sheet or a
 * film over the whole screen waits for it, the browser is sent forward again, and Escape is pressed.
 */
export function useBrowserBack() {
  useEffect(() => {
    let isReturning = false

    function hear(event: PopStateEvent) {
      if (isReturning) pressEscape()
      else if (isBackHeard() && !hasAppMoved()) window.history.forward()
      else return
      isReturning = !isReturning
      event.stopImmediatePropagation()
    }
    // Ahead of the navigation, which would change the screen.
    window.addEventListener('popstate', hear, true)
    return () => window.removeEventListener('popstate', hear, true)
  }, [])
  useHistoryBeforeReload()
}

/** When the app itself goes back, its screen changes before the address. */
const hasAppMoved = () => countClosed() === 0

const pressEscape = () => document.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape' }))
