import type { NavigationProp, NavigationState, ParamListBase } from '@react-navigation/native'
import { type ReactNode, useState } from 'react'
import { PanResponder, StyleSheet, View } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'

type SwipeProps = {
  state: NavigationState
  navigation: Pick<NavigationProp<ParamListBase>, 'navigate'>
  children: ReactNode
}

/** Swiping to the side opens the next or the previous tab. */
export function Swipe({ state, navigation, children }: SwipeProps) {
  const go = useStableCallback((step: number) => {
    const next = state.routeNames[state.index + step]
    if (next) navigation.navigate(next)
  })
  const [{ panHandlers }] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponderCapture: (_, { dx, dy }) => Math.abs(dx) > 2 * Math.abs(dy) + 12,
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) > 50) go(dx < 0 ? 1 : -1)
      },
    }),
  )
  return (
    <View style={styles.page} {...panHandlers}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
