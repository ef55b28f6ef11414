import { type ReactNode, useEffect, useId, useState } from 'react'
import {
  Keyboard,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useHasLeft } from '@/hooks/useHasLeft'
import { useStableCallback } from '@/hooks/useStableCallback'
import { Card } from '../Card'
import { Icon } from '../Icon'
import { Touch } from '../Touch'
import { theme } from '../theme'
import { closePanel, replacePanel } from './panels'
import { sheetStyles } from './sheetStyles'

type SheetProps = {
  /** For a screen reader. */
  label?: string
  /** Also called by the system's back button, and by a press outside the sheet. */
  onClose: () => void
  /** A press outside the sheet doesn't close it, so that no typed text is lost. */
  isForm?: boolean
  children: ReactNode
}

/**
 * A panel at the bottom of the screen, open as long as it is rendered. Its content follows the state of
 * the component that renders it. A popup of `usePopup` keeps the content that it was opened with.
 */
export function Sheet({ label, onClose, isForm, children }: SheetProps) {
  const key = useId()
  const close = useStableCallback(onClose)
  // The sheet may open after a request, during which the user has left the page.
  const [isLate] = useState(useHasLeft())

  useEffect(() => {
    if (isLate) return close()
    const content = <SheetCard>{children}</SheetCard>
    const onPressOutside = isForm ? undefined : close
    replacePanel({ key, place: 'bottom', label, content, onBack: close, onPressOutside })
  }, [key, label, close, isLate, isForm, children])
  useEffect(() => {
    Keyboard.dismiss()
    return () => closePanel(key)
  }, [key])

  return null
}

function SheetCard({ children }: { children: ReactNode }) {
  const { bottom } = useSafeAreaInsets()
  return <Card style={[sheetStyles.card, styles.card, { paddingBottom: bottom }]}>{children}</Card>
}

/** The fields of a form in a sheet. They scroll if the screen has no room for all of them. */
export function SheetFields({ children }: Pick<ScrollViewProps, 'children'>) {
  const { height } = useWindowDimensions()
  return (
    <ScrollView
      style={[styles.fields, { maxHeight: height * 0.65 }]}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
    >
      {children}
    </ScrollView>
  )
}

type SheetBarProps = {
  title: string
  onClose: () => void
  /** Without it, the bar only has a close icon. */
  onConfirm?: () => void
  confirmText?: string
}

/** The top of a sheet: its title between the buttons that cancel and confirm. */
export const SheetBar = ({ title, onClose, onConfirm, confirmText = '确定' }: SheetBarProps) => (
  <View style={styles.bar}>
    <Touch accessibilityLabel={onConfirm ? '取消' : '关闭'} onPress={onClose} style={styles.button}>
      {onConfirm ? (
        <Text style={styles.cancel}>取消</Text>
      ) : (
        <Icon name="close" size={20} color={theme.slate} />
      )}
    </Touch>
    <Text numberOfLines={2} style={[sheetStyles.title, styles.title]}>
      {title}
    </Text>
    <Touch disabled={!onConfirm} onPress={onConfirm} style={[styles.button, styles.right]}>
      {onConfirm && <Text style={styles.confirm}>{confirmText}</Text>}
    </Touch>
  </View>
)

const styles = StyleSheet.create({
  card: { flexShrink: 1, borderTopLeftRadius: 30, borderTopRightRadius: 30 },
  fields: { flexGrow: 0 },
  content: { paddingHorizontal: 20, paddingBottom: 20 },
  bar: { minHeight: 56, flexDirection: 'row', alignItems: 'center' },
  button: { minWidth: 72, minHeight: 48, justifyContent: 'center', paddingHorizontal: 20 },
  right: { alignItems: 'flex-end' },
  title: { flex: 1, textAlign: 'center' },
  cancel: { ...theme.text.large, color: theme.slate },
  confirm: { ...theme.text.large, color: theme.primaryColor, fontWeight: 'bold' },
})
