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
  /** The picture above the text; other kinds have none. */
  type?: 'ok' | 'warn' | 'fail' | 'update' | 'warning' | 'info'
  width?: number
  title?: string
  info?: string
  infoAlign?: 'left'
  /** Anything else under the text: a field, a table, buttons of one's own. */
  extra?: ReactNode
  showRightClose?: boolean
  onRightClose?: () => void
  showCancel?: boolean
  cancelText?: string
  okText?: string
  /** Runs before the dialog closes; `false` keeps it open, and so does a failure. */
  onOk?: () => unknown
  onCancel?: () => void
  /** Where "cancel" changes something, the system's back presses OK. */
  leaveBy?: 'ok'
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
  /** `leave` is what the system's back does. */
  ref: Ref<{ leave: () => void }>
}

export function AlertModal({ panelKey, ref, ...options }: AlertModalProps) {
  const { type = '', title, info, infoAlign, extra, showRightClose, footer } = options
  const pageWidth = usePageWidth()
  const screen = useWindowDimensions()
  const { press, cancel, cross, leave, isBusy } = useAnswer(panelKey, options)
  useImperativeHandle(ref, () => ({ leave }))
  const picture = PICTURES[type]
  // Large letters need the whole width for each button.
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
            <Button {...button} label={options.cancelText ?? '取消'} onPress={cancel} />
          )}
          <Button
            {...button}
            type="primary"
            label={options.okText ?? '确定'}
            loading={isBusy}
            disabled={isBusy}
            onPress={press}
          />
        </View>
      )}
      {showRightClose && <CloseButton style={styles.close} onPress={cross} />}
    </Card>
  )
}

/** The ways out: OK waits for what it sets off, and takes no second press meanwhile. */
function useAnswer(panelKey: string, options: DialogOptions) {
  const { onOk, onCancel, onRightClose, showCancel, showRightClose, leaveBy, footer } = options
  const [isBusy, setBusy] = useState(false)
  const isClosed = useRef(false)

  function close(followUp?: () => void) {
    // An answer that comes after "cancel" must not close the next dialog.
    if (isClosed.current) return
    isClosed.current = true
    closePanel(panelKey, followUp)
  }
  const cancel = () => close(onCancel)
  const cross = () => close(onRightClose)

  async function press() {
    if (isBusy) return
    setBusy(true)
    try {
      if ((await onOk?.()) !== false) close()
    } catch {
      // Whoever sent the request tells the user; the dialog waits for her next try.
    }
    setBusy(false)
  }

  function leave() {
    if (leaveBy === 'ok') press()
    else if (showCancel) cancel()
    else if (showRightClose || footer === null) cross()
    // Without a way to say no, she has read the notice.
    else press()
  }

  return { isBusy, press, cancel, cross, leave }
}

const styles = StyleSheet.create({
  // Above the keyboard there is less room: the text scrolls.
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
    // No character stands alone on the last line. The apps take this from the text's own properties.
    textWrap: 'balance',
  } as TextStyle,
  left: { alignSelf: 'stretch', textAlign: 'left' },
  buttons: { gap: 12, marginTop: 20 },
  row: { flexDirection: 'row' },
  button: { flex: 1 },
  buttonLabel: theme.text.large,
  close: { position: 'absolute', top: 12, right: 12 },
})
