/*
 * Shows a colored box with a title, a message and, on request, two buttons. The notice lies over
 * its parent, while the overlay puts the same notice into a modal, below the status bar. Neither
 * keeps any state: the caller switches both with `isShow` and handles the buttons.
 */
import { Modal, StyleSheet, Text, View, type ViewProps } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { TextButton } from './TextButton'
import { theme } from './theme'

type PermissionNoticeProps = ViewProps & {
  isShow: boolean
  /**
   * The keys of `COLORS` are the allowed types, so a new entry there can be used at once.
   */
  type?: keyof typeof COLORS
  title: string
  msg: string
  /** Shows a button that opens the settings, for a user who has refused the permission. */
  showButton?: boolean
  onCancel?: () => void
  onOk?: () => void
}

const COLORS = {
  primary: { box: '#CCF5F5', text: theme.primaryColor },
  danger: { box: '#FEE5E9', text: theme.dangerColor },
  warn: { box: '#FFE8DC', text: theme.warnColor },
  info: { box: theme.white, text: '#7E838D' },
}

/** Explains what a permission is for, while the system asks for it. */
export function PermissionNotice({
  isShow,
  type = 'info',
  title,
  msg,
  showButton,
  onCancel,
  onOk,
  style,
  ...props
}: PermissionNoticeProps) {
  // The overlay passes `isShow` on with its other props, so the modal and the notice inside it
  // appear and vanish together.
  if (!isShow) return null
  const { box, text } = COLORS[type]
  return (
    <View
      role="alert"
      {...props}
      style={[styles.box, { backgroundColor: box, borderColor: box }, style]}
    >
      <Text style={[styles.title, { color: text }]}>{title}</Text>
      <Text style={[styles.message, { color: text }]}>{msg}</Text>
      {showButton && (
        <View style={styles.buttons}>
          <TextButton text="取消" onPress={onCancel} />
          <TextButton type="primary" text="去设置" onPress={onOk} />
        </View>
      )}
    </View>
  )
}

/** Shows the notice at the top of the screen, wherever it is rendered. */
export function PermissionOverlay(props: PermissionNoticeProps) {
  const { top } = useSafeAreaInsets()
  // The offset replaces the `top: 10` of the box: with an inset of 47, the notice starts at 57. As
  // `props` come last, a `style` from the caller takes the place of this one and must bring its
  // own `top`.
  return (
    <Modal transparent visible={props.isShow}>
      <PermissionNotice style={{ top: top + 10 }} {...props} />
    </Modal>
  )
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    top: 10,
    left: 0,
    right: 0,
    zIndex: 2,
    gap: 4,
    padding: 14,
    borderWidth: 0.5,
    borderRadius: 12,
    boxShadow: '0 4px 16px rgba(31, 31, 57, 0.08)',
  },
  title: { ...theme.text.normal, fontWeight: '500' },
  message: theme.text.small,
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 28, marginTop: 6 },
})
