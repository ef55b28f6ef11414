import type { NavigationState, PartialState } from '@react-navigation/native'
import { useEffect } from 'react'
import { rootNavigation } from '@/routes/rootNavigation'

/**
 * After a reload, the pages below are there again, but the navigation has forgotten which entries of
 * the browser's history are theirs. Here the browser's back closes a page as the header's does, and a
 * page that the header has closed leaves the browser's history.
 */
export function useHistoryBeforeReload() {
  useEffect(() => {
    describeEntries()
    recount()
    let oldestKnown = entry().number
    /** How many entries closed pages have left behind. */
    let behind = 0
    let isLeaving = false

    function leaveBehind() {
      isLeaving = behind > 0
      if (isLeaving) window.history.go(-behind)
      behind = 0
    }

    function hear(event: PopStateEvent) {
      const { number } = entry()
      if (number >= oldestKnown) return
      oldestKnown = number
      if (isLeaving) leaveBehind()
      else if (rootNavigation.canGoBack()) rootNavigation.goBack()
      else return
      recount()
      event.stopImmediatePropagation()
    }

    function compare() {
      const { number, pages } = entry()
      const closed = pages - countPages()
      if (closed <= 0 || number > oldestKnown) return
      recount()
      behind = Math.min(behind + closed, oldestKnown)
      if (!isLeaving) leaveBehind()
    }

    window.addEventListener('popstate', hear, true)
    const stopComparing = rootNavigation.addListener('state', compare)
    return () => {
      window.removeEventListener('popstate', hear, true)
      stopComparing()
    }
  }, [])
}

/** An entry of the browser's history: its place there, and how many pages lie over each other in it. */
const entry = (): { number: number; pages: number } => ({
  number: 0,
  pages: 0,
  ...window.history.state,
})

/** Each entry keeps its description through a reload. */
function describeEntries() {
  const { history } = window
  const push = history.pushState.bind(history)
  const replace = history.replaceState.bind(history)
  const describe = (state: object, number: number) => ({ ...state, number, pages: countPages() })
  history.pushState = (state, ...page) => push(describe(state, entry().number + 1), ...page)
  history.replaceState = (state, ...page) => replace(describe(state, entry().number), ...page)
}

const recount = () => window.history.replaceState(window.history.state, '')

const countPages = () => pagesIn(rootNavigation.getRootState())

const pagesIn = (state?: NavigationState | PartialState<NavigationState>): number =>
  state?.type === 'stack' ? state.routes.reduce((sum, route) => sum + pagesIn(route.state), 0) : 1
