import type { NavigationState, PartialState } from '@react-navigation/native'
import { useEffect } from 'react'
import { backHandlers } from '@/platform/backPress.web'
import { urlQuery } from '@/platform/webPage'
import { linking } from '@/routes/paths'
import { openScreen, rootNavigation, startOverAt } from '@/routes/rootNavigation'
import type { RootScreens } from '@/routes/routes'

/**
 * How long the app waits for a move that it has asked for. The browser doesn't report every move: it may end
 * at an entry of an iframe, or the entry may be gone, because a long history loses its oldest ones.
 */
const MOVE_TIMEOUT = 1000

/**
 * Gives each open page an entry in the browser's history, under the page's address. So the browser's back
 * button (in WeChat, the phone's) closes one page at a time, also after a reload. While a dialog, a sheet or
 * a video in full screen lies over the page, the button closes only that.
 *
 * The entries are numbered. Each keeps its number in `history.state`, which survives a reload.
 */
export function useBrowserHistory() {
  useEffect(() => {
    const { history, location } = window
    /** The number of the entry that the browser is at. */
    let current: number = history.state?.number ?? 0
    /** The number of the entry that belongs to the lowest open page. */
    let first = current - countPagesBelow()
    /** Set while the browser carries out a move that the app has asked for. */
    let ownMove: ReturnType<typeof setTimeout> | undefined

    function move(steps: number) {
      ownMove = setTimeout(stayHere, MOVE_TIMEOUT)
      history.go(steps)
    }

    /** The browser hasn't moved, so the page that is shown now gets the current entry. */
    function stayHere() {
      ownMove = undefined
      first = current - countPagesBelow()
      followApp()
    }

    /** Adds entries, or goes back in the history, until there is one entry for each open page. */
    function followApp() {
      // This function is called again when the move has ended.
      if (ownMove) return
      const below = countPagesBelow()
      // After a redirect from another site, the pages below the current one are open again, without entries.
      first = Math.max(first, -below)
      if (current === 0 && first + below === 0 && backHandlers.get().length) {
        // Back would leave the site here, and not only close a dialog. So the page gets a second entry.
        history.replaceState({ number: 0, isSpare: true }, '')
        first += 1
      }
      const steps = first + below - current
      if (steps < 0) return move(steps)
      for (let step = 0; step < steps; step += 1) {
        current += 1
        history.pushState({ number: current }, '')
      }
      history.replaceState({ number: current }, '', readAddress())
    }

    /** Does in the app what the user has done in the browser. */
    function followUser(steps: number) {
      if (steps > 0) return openScreen(location.href)
      const state = rootNavigation.getState()
      const closeTop = backHandlers.get().at(-1)
      if (closeTop) closeTop()
      else if (current < first) startOverAt(location.pathname + location.search)
      else for (let step = steps; step < 0; step += 1) rootNavigation.goBack()
      // The page is still open: only a dialog over it was closed, or the page asks the user before it closes.
      // So the browser returns to the page's entry.
      if (rootNavigation.getState() === state) return move(-steps)
      // If the entry was below `first`, its page has replaced all others, and is the lowest one now.
      first = Math.min(first, current)
    }

    function hearMove() {
      const steps = (history.state?.number ?? current) - current
      current += steps
      if (ownMove) {
        clearTimeout(ownMove)
        ownMove = undefined
        showTitleAgain()
      } else if (history.state?.isSpare && !backHandlers.get().length) {
        return history.back()
      } else if (steps) {
        followUser(steps)
      }
      followApp()
    }

    followApp()
    window.addEventListener('popstate', hearMove)
    const stops = [
      () => window.removeEventListener('popstate', hearMove),
      rootNavigation.addListener('state', followApp),
      // Dialogs matter only at the first entry: its page may then need a second entry.
      backHandlers.subscribe(() => void (current === 0 && followApp())),
    ]
    return () => {
      for (const stop of stops) stop()
    }
  }, [])
}

type State = NavigationState | PartialState<NavigationState>

/** The root's state lacks the screens of a feature whose code is still being loaded. Here they are included. */
function readState() {
  const known = rootNavigation.getState()?.routes
  const { index, routes } = rootNavigation.getRootState() as NavigationState
  const whole = routes.map((route, place) => ({
    ...route,
    state: route.state ?? known?.[place]?.state,
  }))
  return { index, routes: whole } as PartialState<NavigationState>
}

const readAddress = () => linking.getPathFromState(readState(), linking.config)

/** How many times the user can go back within the app. */
const countPagesBelow = () => countPages(readState()) - 1 - (isLeavingToSignIn() ? 1 : 0)

/**
 * Whether the browser is about to go to WeChat's sign-in, which replaces the current entry. That has to be the
 * entry of the page that needs the sign-in: that page opens again afterwards, and must get only one entry.
 */
function isLeavingToSignIn() {
  const { name, params } = rootNavigation.getRootState()?.routes.at(-1) ?? {}
  const visit = name === 'WXAuth' ? (params as RootScreens['WXAuth']) : undefined
  // WeChat returns with the time of the visit as `state`.
  return visit?.screen === 'Grant' && urlQuery.state !== String(visit.params?.time)
}

/** Tabs have a history of their own: one page for each tab that back returns to. */
const countPages = ({ routes, index = routes.length - 1, history }: State): number =>
  history?.length ??
  routes
    .slice(0, index + 1)
    .reduce((count, { state }) => count + (state ? countPages(state) : 1), 0)

/** Chrome forgets to show a title that was set shortly before a move. */
function showTitleAgain() {
  const { title } = document
  document.title = ''
  document.title = title
}
