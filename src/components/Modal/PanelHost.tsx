/*
 * Draws the list of shown panels in layers over the screens and animates each one in and out.
 * Everything follows from `useShownPanels`: the last panel that isn't closing is the top one, and
 * the screens and the other panels are hidden from Android's screen reader while it is open. Each
 * layer handles its own focus, back button and outside presses. A closing panel stays mounted to
 * play its animation, but no longer reacts.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react'
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { onBackPress } from '@/platform/backPress'
import { useFocusTrap } from '@/platform/focusTrap'
import { hasNativeDriver } from '../nativeDriver'
import { exceptStrayTap } from '../strayTap'
import { PANEL_TIME, type ShownPanel, useShownPanels } from './panels'

/**
 * Hides what a panel covers from Android's screen reader. Elsewhere, the panel's own `aria-modal` and
 * `accessibilityViewIsModal` do that.
 */
const hideFromTalkBack = (isCovered: boolean) =>
  ({ importantForAccessibility: isCovered ? 'no-hide-descendants' : 'auto' }) as const

/**
 * Skips closing panels, so what lies beneath becomes readable as soon as the closing starts.
 * Undefined if no panel is open.
 */
const useTopPanel = () =>
  useShownPanels()
    .filter(({ isClosing }) => !isClosing)
    .at(-1)

/** Wraps the screens, over which `PanelHost` draws the panels. */
export const BelowPanels = ({ children }: { children: ReactNode }) => (
  <View style={styles.below} {...hideFromTalkBack(!!useTopPanel())}>
    {children}
  </View>
)

/** Draws the open panels, the last one on top. */
export function PanelHost() {
  const top = useTopPanel()
  // A closing panel is never the top one and so counts as covered, even if it is drawn last.
  return useShownPanels().map((panel) => (
    <PanelLayer key={panel.id} panel={panel} isCovered={panel !== top} />
  ))
}

function PanelLayer({ panel, isCovered }: { panel: ShownPanel; isCovered: boolean }) {
  const { place, content, isClosing, onBack, onPressOutside, label } = panel
  const { height } = useWindowDimensions()
  const { top } = useSafeAreaInsets()
  // Created once per layer: a new value at each render would restart the animation.
  const [progress] = useState(() => new Animated.Value(0))
  const box = useRef<View>(null)
  useFocusTrap(box)

  // Runs on mount and again when `isClosing` changes. A panel closed halfway through its opening
  // turns back from where it is, without a jump.
  useEffect(() => {
    Animated.timing(progress, {
      toValue: isClosing ? 0 : 1,
      duration: PANEL_TIME,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    }).start()
  }, [progress, isClosing])

  // A closing panel gives up the back button, so the next press can't close it twice. Without
  // `onBack` a handler is still registered, but does nothing.
  useEffect(() => (isClosing ? undefined : onBackPress(() => onBack?.())), [onBack, isClosing])

  const isBottom = place === 'bottom'
  // The offsets of a panel such as a menu, or false for one at the bottom or in the centre.
  const anchored = typeof place === 'object' && place
  // In a window 800 high, a bottom panel starts 400 lower and is 200 lower at half progress. Other
  // panels grow from 94% to full size.
  const movement = isBottom
    ? { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [height / 2, 0] }) }
    : { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] }) }

  // An anchored panel has no dark backdrop, but the invisible `Pressable` still fills the window
  // to catch presses outside it.
  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[
        StyleSheet.absoluteFill,
        isBottom ? [styles.bottom, { paddingTop: top }] : styles.center,
      ]}
      pointerEvents={isClosing ? 'none' : 'box-none'}
      aria-hidden={isClosing}
      accessibilityViewIsModal={!isCovered}
      {...hideFromTalkBack(isCovered)}
      onAccessibilityEscape={onBack}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, !anchored && styles.backdrop, { opacity: progress }]}
      >
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={onPressOutside && exceptStrayTap(onPressOutside)}
          accessible={false}
          focusable={false}
        />
      </Animated.View>
      <Animated.View
        ref={box}
        role="dialog"
        aria-modal
        aria-label={label}
        tabIndex={-1}
        style={[
          styles.panel,
          isBottom && styles.sheet,
          anchored && [styles.anchored, anchored],
          { opacity: progress, transform: [movement] },
        ]}
      >
        {content}
      </Animated.View>
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({
  below: { flex: 1 },
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  // The panel gets the focus when it opens, and needs no focus ring.
  panel: { maxHeight: '100%', outlineStyle: 'solid', outlineWidth: 0 },
  sheet: { width: '100%' },
  anchored: { position: 'absolute' },
})
