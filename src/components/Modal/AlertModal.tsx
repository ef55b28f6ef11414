import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react'
import {
  ScrollView,
  StyleSheet,
  Text,
  type TextStyle,
  useWindowDimensions,
  View,
} from 'react-native'
import { usePageWidth } from '@/hooks/usePageWidth'
import { Button } from '../Button'
import { Card } from '../Card'
import { CloseButton } from '../CloseButton'
import { Picture, type PictureName } from '../Icon/Picture'
import { theme } from '../theme'
import { closePanel } from './panels'

export type DialogOptions = {
  /** The picture above the text. "warning" and "info" have none. */
  type?: 'ok' | 'warn' | 'fail' | 'update' | 'warning' | 'info'
  width?: number
  title?: string
  info?: string
  infoAlign?: 'left'
  /** Shown below the text, such as a form field or a table. */
  extra?: ReactNode
  showRightClose?: boolean
  onRightClose?: () => void
  showCancel?: boolean
  cancelText?: string
  okText?: string
  /** Runs before the dialog closes. The dialog stays open if this returns `false` or fails. */
  onOk?: () => unknown
  onCancel?: () => void
  /**
   * "ok": the system's back button acts like OK, not like "cancel". Needed if "cancel" changes something and
   * OK only closes the dialog.
   */
  backPresses?: 'ok'
  /** `null`: no buttons. */
  footer?: null
}

const PICTURES: { [type in string]?: { name: PictureName; size: number } } = {
  ok: { name: 'success', size: 120 },
  warn: { name: 'warning', size: 96 },
  fail: { name: 'failure', size: 56 },
  update: { name: 'update', size: 80 },
}

type AlertModalProps = DialogOptions & {
  panelKey: string
  ref: Ref<{ pressBack: () => void }>
}

export function AlertModal({ panelKey, ref, ...options }: AlertModalProps) {
  const { type = '', title, info, infoAlign, extra, showRightClose, footer } = options
  const pageWidth = usePageWidth()
  const screen = useWindowDimensions()
  const { pressOk, pressCancel, pressClose, pressBack, isBusy } = useButtons(panelKey, options)
  useImperativeHandle(ref, () => ({ pressBack }))
  const picture = PICTURES[type]
  // With a large font size, each button needs the whole width.
  const isRow = screen.fontScale <= 1.2
  const button = { height: 40, style: isRow && styles.button, labelStyle: styles.buttonLabel }

  return (
    <Card style={[styles.card, { width: options.width ?? pageWidth * 0.8 }]}>
      <ScrollView
        style={{ maxHeight: screen.height * 0.7 }}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
      >
        {picture && <Picture {...picture} />}
        {title && <Text style={styles.title}>{title}</Text>}
        {info && (
          <Text
            textBreakStrategy="balanced"
            lineBreakStrategyIOS="push-out"
            style={[styles.info, infoAlign === 'left' && styles.left]}
          >
            {info}
          </Text>
        )}
        {extra}
      </ScrollView>
      {footer !== null && (
        <View style={[styles.buttons, isRow && styles.row]}>
          {options.showCancel && (
            <Button {...button} label={options.cancelText ?? '取消'} onPress={pressCancel} />
          )}
          <Button
            {...button}
            type="primary"
            label={options.okText ?? '确定'}
            loading={isBusy}
            disabled={isBusy}
            onPress={pressOk}
          />
        </View>
      )}
      {showRightClose && <CloseButton style={styles.close} onPress={pressClose} />}
    </Card>
  )
}

function useButtons(panelKey: string, options: DialogOptions) {
  const { onOk, onCancel, onRightClose, showCancel, showRightClose, backPresses, footer } = options
  const [isBusy, setBusy] = useState(false)
  const isClosed = useRef(false)

  function close(followUp?: () => void) {
    // `onOk` can end after the user has cancelled: it must not close the next dialog.
    if (isClosed.current) return
    isClosed.current = true
    closePanel(panelKey, followUp)
  }
  const pressCancel = () => close(onCancel)
  const pressClose = () => close(onRightClose)

  async function pressOk() {
    if (isBusy) return
    setBusy(true)
    try {
      if ((await onOk?.()) !== false) close()
    } catch {
      // `onOk` has shown its failure itself. The dialog stays open for another try.
    }
    setBusy(false)
  }

  function pressBack() {
    if (backPresses === 'ok') pressOk()
    else if (showCancel) pressCancel()
    else if (showRightClose || footer === null) pressClose()
    // The dialog only has an OK button.
    else pressOk()
  }

  return { isBusy, pressOk, pressCancel, pressClose, pressBack }
}

const styles = StyleSheet.create({
  // While the keyboard is open, the card shrinks and its text scrolls.
  card: { flexShrink: 1, padding: 20 },
  content: { alignItems: 'center', gap: 12 },
  title: {
    ...theme.text.large,
    color: theme.black,
    fontWeight: 'bold',
    textAlign: 'center',
  },
  info: {
    ...theme.text.normal,
    color: theme.slate,
    textAlign: 'center',
    // Avoids a last line with a single character. In the apps, the properties of the `Text` do this.
    textWrap: 'balance',
  } as TextStyle,
  left: { alignSelf: 'stretch', textAlign: 'left' },
  buttons: { gap: 12, marginTop: 20 },
  row: { flexDirection: 'row' },
  button: { flex: 1 },
  buttonLabel: theme.text.large,
  close: { position: 'absolute', top: 12, right: 12 },
})
