/*
 * Draws the current toasts in two stacks, one at the top and one at the bottom of the screen.
 * `ToastHost` reads the list from `useShownToasts` and sorts it by placement; each `Toast` then
 * fades in by itself. A toast of type `notification` is a `TipInfo` that can be pressed and swiped
 * away, which calls its `hide`; any other is a plain bubble that lets touches through.
 */
import { useEffect, useState } from 'react'
import { Animated, KeyboardAvoidingView, PanResponder, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { hasNativeDriver } from '../nativeDriver'
import { TipInfo } from '../TipInfo'
import { theme } from '../theme'
import { type ShownToast, useShownToasts } from './toasts'

/** The distance from the edge of the screen, which leaves the buttons of a header free. */
const EDGE = 60

/** Draws the toasts above everything else, the newest next to the edge. */
export function ToastHost() {
  const toasts = useShownToasts()
  const { top, bottom } = useSafeAreaInsets()
  // A toast without a placement goes to the bottom. Toasts 1, 2, 3 stand in that order there, with
  // 3 at the edge; the top stack is reversed, so that 3 is at the edge there too.
  const at = (placement: 'top' | 'bottom') =>
    toasts
      .filter((toast) => (toast.placement ?? 'bottom') === placement)
      .map((toast) => <Toast key={toast.id} toast={toast} />)

  // `box-none` on the host and the stacks lets presses between the toasts reach the page below.
  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[StyleSheet.absoluteFill, styles.host]}
      pointerEvents="box-none"
      aria-live="polite"
    >
      <View style={[styles.stack, { marginTop: top + EDGE }]} pointerEvents="box-none">
        {at('top').reverse()}
      </View>
      <View style={[styles.stack, { marginBottom: bottom + EDGE }]} pointerEvents="box-none">
        {at('bottom')}
      </View>
    </KeyboardAvoidingView>
  )
}

function Toast({ toast }: { toast: ShownToast }) {
  const [progress] = useState(() => new Animated.Value(0))
  // Runs once for each toast. As toasts are keyed by their id, one that stays doesn't fade in
  // again when others come or go.
  useEffect(() => {
    Animated.timing(progress, {
      toValue: 1,
      duration: 200,
      useNativeDriver: hasNativeDriver,
    }).start()
  }, [progress])

  // Created once, so that a new render in the middle of a swipe doesn't reset the distance. It
  // keeps the `hide` of the first render.
  const [swipe] = useState(() => createSwipe(toast.hide))
  // A toast slides in from its own edge: downwards by 20 at the top, upwards by 20 at the bottom.
  const distance = toast.placement === 'top' ? -20 : 20
  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] })
  return (
    <Animated.View
      role="alert"
      pointerEvents={toast.type === 'notification' ? 'auto' : 'none'}
      style={[
        styles.toast,
        { opacity: progress, transform: [{ translateY }, { translateX: swipe.distance }] },
      ]}
      {...swipe.handlers}
    >
      {toast.type === 'notification' ? (
        <TipInfo
          msg={toast.text}
          btnText={toast.okText}
          onPress={toast.onOk}
          isShowIcon={toast.isShowIcon}
          enableScroll={false}
          style={styles.notification}
        />
      ) : (
        <View style={styles.bubble}>
          <Text style={styles.text}>{toast.text}</Text>
        </View>
      )}
    </Animated.View>
  )
}

/** Removes a toast that the user swipes off the screen. */
function createSwipe(onLeave: () => void) {
  const distance = new Animated.Value(0)
  const move = (toValue: number) =>
    Animated.timing(distance, { toValue, duration: 150, useNativeDriver: hasNativeDriver })
  const { panHandlers } = PanResponder.create({
    // Claims only moves that are clearly sideways: 10 across and 3 down is a swipe, 10 across and
    // 8 down isn't. A press without movement is left to the button.
    onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > Math.abs(dy) + 4,
    onPanResponderMove: (_, { dx }) => distance.setValue(dx),
    onPanResponderRelease: (_, { dx }) => {
      // A swipe of -90 goes on to -500 in the same direction, and the toast is removed after that.
      // A swipe of 60 is too short, so the toast slides back to 0.
      if (Math.abs(dx) > 80) move(Math.sign(dx) * 500).start(onLeave)
      else move(0).start()
    },
  })
  return { distance, handlers: panHandlers }
}

const styles = StyleSheet.create({
  host: { justifyContent: 'space-between' },
  stack: { alignItems: 'center', gap: 8 },
  toast: { width: '100%', alignItems: 'center' },
  notification: { boxShadow: '0 4px 16px rgba(31, 31, 57, 0.16)' },
  bubble: {
    maxWidth: '80%',
    paddingVertical: 10,
    paddingHorizontal: 16,
    borderRadius: 8,
    backgroundColor: 'rgba(31, 31, 57, 0.86)',
  },
  text: { ...theme.text.normal, color: theme.white, textAlign: 'center' },
})
