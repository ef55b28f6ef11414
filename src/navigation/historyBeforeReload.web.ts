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
    /** How many entries closed pages have left behind. */
    let behind = 0
    let isLeaving = false

    function leaveBehind() {
      isLeaving = behind > 0
      if (isLeaving) window.history.go(-behind)
      behind = 0
    }

    function hear(event: PopStateEvent) {
      if (entryNumber() >= oldestKnown) return
      oldestKnown = entryNumber()
      if (isLeaving) leaveBehind()
      else if (rootNavigation.canGoBack()) {
        pages -= 1
        rootNavigation.goBack()
      } else return
      event.stopImmediatePropagation()
    }

    function countPages() {
      const before = pages
      pages = pagesIn(rootNavigation.getRootState())
      if (pages >= before || entryNumber() > oldestKnown) return
      behind = Math.min(behind + before - pages, oldestKnown)
      if (!isLeaving) leaveBehind()
    }

    window.addEventListener('popstate', hear, true)
    const stopCounting = rootNavigation.addListener('state', countPages)
    return () => {
      window.removeEventListener('popstate', hear, true)
      stopCounting()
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
