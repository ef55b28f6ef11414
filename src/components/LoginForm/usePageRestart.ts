import { useState } from 'react'
import { session } from '@/api/session'
import { eventBus } from '@/utils/eventBus'
import { closePanels } from '../Modal/panels'

/**
 * For a form that signs users in. It calls the returned function after a sign-in: if another user was signed in
 * before, all open pages start again.
 */
export function usePageRestart() {
  const [previousPerson] = useState(() => session.person)

  return function restartPages() {
    if (session.person === previousPerson) return
    // Open dialogs belong to the previous user, and may hold text that she has typed.
    closePanels()
    eventBus.emit('@app-next-user')
  }
}
