import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Card } from '../Card'
import { CloseButton } from '../CloseButton'
import { closePanel, showPanel } from './panels'
import { sheetStyles } from './sheetStyles'

type BottomPopupProps = {
  title?: string
  /** A close icon beside the title. */
  showRightClose?: boolean
  /** Called by the close icon, which then doesn't close the popup itself. */
  onClose?: () => void
  /** Runs after the close icon has closed the popup. */
  onRightClose?: () => void
  style?: StyleProp<ViewStyle>
  children?: ReactNode
  /** Identifies the popup: popups with different positions can be open at the same time. */
  position?: string
}

const POSITION = 'bottom-popup'

function BottomPopup({ title, showRightClose, style, children, ...props }: BottomPopupProps) {
  const { bottom } = useSafeAreaInsets()
  const { onClose, onRightClose, position = POSITION } = props
  const close = () => (onClose ? onClose() : closePanel(position, onRightClose))
  return (
    <Card style={[sheetStyles.card, { paddingBottom: bottom }, style]}>
      {title && (
        <View style={sheetStyles.titleRow}>
          <Text numberOfLines={1} style={sheetStyles.title}>
            {title}
          </Text>
          {showRightClose && <CloseButton style={styles.close} onPress={close} />}
        </View>
      )}
      {children}
    </Card>
  )
}

export const popups = {
  showPopup(props: BottomPopupProps) {
    const { position = POSITION, title } = props
    const close = () => closePanel(position)
    const content = <BottomPopup {...props} />
    const place = 'bottom'
    showPanel({ key: position, place, label: title, content, onBack: close, onPressOutside: close })
  },
  closePopup: ({ position = POSITION }: { position?: string } = {}) => closePanel(position),

  showBottomPopup: (props: Omit<BottomPopupProps, 'position'>) => popups.showPopup(props),
  closeBottomPopup: () => popups.closePopup(),
}

/** Slides any content up from the bottom of the screen. */
export const usePopup = () => popups

const styles = StyleSheet.create({
  close: { position: 'absolute', right: 20 },
})
