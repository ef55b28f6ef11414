import { useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, Modal, StyleSheet, Text, View } from 'react-native'
import { useStableCallback } from '@/hooks/useStableCallback'
import { onBackPress } from '@/platform/backPress'
import { BottomBar } from '../BottomBar'
import { Button } from '../Button'
import { theme } from '../theme'
import { Ink } from './Ink'
import type { InkHandle } from './types'

/** A shorter line is a tap or a mistake, not a signature. */
const MIN_LENGTH = 40

type SignModalProps = {
  visible: boolean
  /** `image` is a data URL. */
  onOK: (image: string) => void
  onCancel: () => void
}

export const SignModal = ({ visible, ...props }: SignModalProps) => (
  <Modal
    visible={visible}
    statusBarTranslucent
    supportedOrientations={['portrait', 'landscape']}
    onRequestClose={props.onCancel}
  >
    {visible && <Sheet {...props} />}
  </Modal>
)

function Sheet({ onOK, onCancel }: Omit<SignModalProps, 'visible'>) {
  const [isTurned, setTurned] = useState(false)
  const [path, setPath] = useState('')
  const [length, setLength] = useState(0)
  const pen = useRef({ x: 0, y: 0 })
  const ink = useRef<InkHandle>(null)

  const cancel = useStableCallback(onCancel)
  useEffect(() => onBackPress(cancel), [cancel])

  // `SignInput` rotates the screen. Anything rendered before that is done would get the size of the upright
  // screen.
  useEffect(() => {
    const timer = setTimeout(() => setTurned(true), 300)
    return () => clearTimeout(timer)
  }, [])
  if (!isTurned) return null

  const draw = (command: 'M' | 'L') => (event: GestureResponderEvent) => {
    // The signing area begins at the corner of the screen, so the page coordinates fit. Android measures
    // `locationX` and `locationY` from the element under the finger, which may be the hint.
    const { pageX: x, pageY: y } = event.nativeEvent
    const step = command === 'L' ? Math.hypot(x - pen.current.x, y - pen.current.y) : 0
    pen.current = { x, y }
    setLength((before) => before + step)
    setPath((before) => `${before}${command}${x.toFixed(1)} ${y.toFixed(1)}`)
  }
  async function save() {
    const image = await ink.current?.toPicture()
    if (image) onOK(image)
  }
  return (
    <View style={styles.page}>
      <View
        style={styles.paper}
        accessibilityLabel="签名区域"
        onStartShouldSetResponder={() => true}
        onResponderTerminationRequest={() => false}
        onResponderGrant={draw('M')}
        onResponderMove={draw('L')}
      >
        {!path && <Text style={styles.hint}>请在此处签名</Text>}
        <Ink ref={ink} path={path} />
      </View>
      <BottomBar style={styles.bar}>
        <Button style={styles.button} label="取消" onPress={onCancel} />
        <Button
          type="primary"
          style={styles.button}
          label="保存"
          disabled={length < MIN_LENGTH}
          onPress={save}
        />
      </BottomBar>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  paper: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  hint: { ...theme.text.title, color: theme.slate, pointerEvents: 'none', userSelect: 'none' },
  bar: { justifyContent: 'center' },
  button: { width: 150 },
})
