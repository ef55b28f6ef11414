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
    describeAgain()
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
      describeAgain()
      event.stopImmediatePropagation()
    }

    function compare() {
      const closed = countClosed()
      if (!closed || entry().number > oldestKnown) return
      describeAgain()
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

/** An entry of the browser's history: its place there, and the pages that lay over each other in it. */
const entry = (): { number: number; open: string[] } => ({
  number: 0,
  open: [],
  ...window.history.state,
})

/**
 * How many of the entry's pages the app has closed since. Undefined where it shows others: the browser
 * has gone ahead of it, or it has begun anew.
 */
export function countClosed(): number | undefined {
  const { open } = entry()
  const pages = openPages()
  return pages.every((page, place) => page === open[place]) ? open.length - pages.length : undefined
}

/** Each entry keeps its description through a reload. */
function describeEntries() {
  const { history } = window
  const push = history.pushState.bind(history)
  const replace = history.replaceState.bind(history)
  const describe = (state: object, number: number) => ({ ...state, number, open: openPages() })
  history.pushState = (state, ...page) => push(describe(state, entry().number + 1), ...page)
  history.replaceState = (state, ...page) => replace(describe(state, entry().number), ...page)
}

const describeAgain = () => window.history.replaceState(window.history.state, '')

const openPages = () => pagesIn({ state: rootNavigation.getRootState() })

type Route = { key?: string; state?: NavigationState | PartialState<NavigationState> }

/** By their keys, which outlive a reload. Tabs are one page, and another one with each choice. */
const pagesIn = ({ key, state }: Route): string[] =>
  state?.type === 'stack' ? state.routes.flatMap(pagesIn) : [`${key}/${state?.index ?? ''}`]
