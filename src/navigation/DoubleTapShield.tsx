import type { NavigationState, PartialState } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTopPanel } from '@/components/Modal/PanelHost'
import { rootNavigation } from './rootNavigation'

/** The second half of a double tap comes within this time. */
const DOUBLE_TAP = 300

/** The screen on top of the stacks; tabs beside each other are one. */
function topScreen(state?: NavigationState | PartialState<NavigationState>): string | undefined {
  const route = state?.routes[state.index ?? 0]
  return route?.state?.type === 'stack' ? topScreen(route.state) : route?.key
}

/**
 * Takes every press for a moment after a screen or a dialog has come or gone: the second half of a
 * double tap was meant for what lay there before, not for the "pay" or "cancel" that lies there now.
 */
export function DoubleTapShield() {
  const panel = useTopPanel()?.id
  const [screen, setScreen] = useState<string>()
  useEffect(() => {
    const look = () => setScreen(topScreen(rootNavigation.getRootState()))
    look()
    return rootNavigation.addListener('state', look)
  }, [])

  const top = `${screen} ${panel}`
  // None at the start, where nothing has been pressed yet.
  const [known, setKnown] = useState<string>()
  useEffect(() => {
    const timer = setTimeout(() => setKnown(top), DOUBLE_TAP)
    return () => clearTimeout(timer)
  }, [top])
  return !known || known === top ? null : <View style={StyleSheet.absoluteFill} />
}
