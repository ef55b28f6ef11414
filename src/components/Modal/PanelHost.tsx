import { useEffect, useRef, useState } from 'react'
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  Pressable,
  StyleSheet,
  useWindowDimensions,
  type View,
} from 'react-native'
import { onBackPress } from '@/platform/backPress'
import { useFocusTrap } from '@/platform/focusTrap'
import { hasNativeDriver } from '../nativeDriver'
import { PANEL_TIME, type ShownPanel, useShownPanels } from './panels'

/** Draws the open panels over whatever lies below, the last one on top. */
export const PanelHost = () =>
  useShownPanels().map((panel) => <PanelLayer key={panel.id} panel={panel} />)

function PanelLayer({ panel }: { panel: ShownPanel }) {
  const { place, content, isClosing, onBack, onPressOutside, label } = panel
  const { height } = useWindowDimensions()
  const [progress] = useState(() => new Animated.Value(0))
  const box = useRef<View>(null)
  useFocusTrap(box)

  useEffect(() => {
    Animated.timing(progress, {
      toValue: isClosing ? 0 : 1,
      duration: PANEL_TIME,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: hasNativeDriver,
    }).start()
  }, [progress, isClosing])

  useEffect(() => (isClosing ? undefined : onBackPress(() => onBack?.())), [onBack, isClosing])

  const isBottom = place === 'bottom'
  const movement = isBottom
    ? { translateY: progress.interpolate({ inputRange: [0, 1], outputRange: [height / 2, 0] }) }
    : { scale: progress.interpolate({ inputRange: [0, 1], outputRange: [0.94, 1] }) }

  return (
    <KeyboardAvoidingView
      behavior="padding"
      style={[StyleSheet.absoluteFill, isBottom ? styles.bottom : styles.center]}
      pointerEvents={isClosing ? 'none' : 'box-none'}
      aria-hidden={isClosing}
      accessibilityViewIsModal
      onAccessibilityEscape={onBack}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: progress }]}>
        <Pressable
          style={StyleSheet.absoluteFill}
          onPress={onPressOutside}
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
          { opacity: progress, transform: [movement] },
        ]}
      >
        {content}
      </Animated.View>
    </KeyboardAvoidingView>
  )
}

const styles = StyleSheet.create({
  center: { alignItems: 'center', justifyContent: 'center' },
  bottom: { justifyContent: 'flex-end' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  // It has the focus from the start; a ring around it would tell nothing.
  panel: { maxHeight: '100%', outlineStyle: 'solid', outlineWidth: 0 },
  sheet: { width: '100%' },
})
