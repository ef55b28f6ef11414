import type { NavigationState, PartialState } from '@react-navigation/native'
import { useEffect } from 'react'
import { rootNavigation } from './rootNavigation'

/**
 * After a reload, the pages below are there again, but the navigation has forgotten which entries of
 * the browser's history are theirs. Here the browser's back closes a page as the header's does, and a
 * page that the header has closed leaves the browser's history.
 */
export function useHistoryBeforeReload() {
  useEffect(() => {
    numberEntries()
    let oldestKnown = entryNumber()
    let pages = pagesIn(rootNavigation.getRootState())
    let isFollowing = false

    function hear(event: PopStateEvent) {
      if (entryNumber() >= oldestKnown) return
      oldestKnown = entryNumber()
      if (!isFollowing) {
        if (!rootNavigation.canGoBack()) return
        pages -= 1
        rootNavigation.goBack()
      }
      isFollowing = false
      event.stopImmediatePropagation()
    }

    function follow() {
      const before = pages
      pages = pagesIn(rootNavigation.getRootState())
      const steps = Math.min(before - pages, oldestKnown)
      if (steps <= 0 || entryNumber() > oldestKnown) return
      isFollowing = true
      window.history.go(-steps)
    }

    window.addEventListener('popstate', hear, true)
    const stopFollowing = rootNavigation.addListener('state', follow)
    return () => {
      window.removeEventListener('popstate', hear, true)
      stopFollowing()
    }
  }, [])
}

const entryNumber = (): number => window.history.state?.number ?? 0

/** Each entry keeps its number through a reload. */
function numberEntries() {
  const { history } = window
  const push = history.pushState.bind(history)
  const replace = history.replaceState.bind(history)
  history.pushState = (state, ...page) => push({ ...state, number: entryNumber() + 1 }, ...page)
  history.replaceState = (state, ...page) => replace({ ...state, number: entryNumber() }, ...page)
}

/** How many pages lie over each other. */
const pagesIn = (state?: NavigationState | PartialState<NavigationState>): number =>
  state?.type === 'stack' ? state.routes.reduce((sum, route) => sum + pagesIn(route.state), 0) : 1
