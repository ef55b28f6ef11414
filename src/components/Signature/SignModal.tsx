import { useEffect, useRef, useState } from 'react'
import { type GestureResponderEvent, Modal, StyleSheet, Text, View } from 'react-native'
import { BottomBar } from '../BottomBar'
import { Button } from '../Button'
import { theme } from '../theme'
import { Ink } from './Ink'
import type { InkHandle } from './types'

type SignModalProps = {
  visible: boolean
  /** Gets the signature, as a picture in a data address. */
  onOK: (image: string) => void
  onCancel: () => void
}

/** A screen to sign on with a finger. */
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
  const ink = useRef<InkHandle>(null)

  // The screen turns first: what is drawn before has the size of the upright one.
  useEffect(() => {
    const timer = setTimeout(() => setTurned(true), 300)
    return () => clearTimeout(timer)
  }, [])
  if (!isTurned) return null

  const draw = (command: string) => (event: GestureResponderEvent) => {
    const { locationX, locationY } = event.nativeEvent
    setPath((before) => `${before}${command}${locationX.toFixed(1)} ${locationY.toFixed(1)}`)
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
        <Button type="primary" style={styles.button} label="保存" disabled={!path} onPress={save} />
      </BottomBar>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: theme.white },
  paper: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  hint: { ...theme.text.title, color: theme.grey, pointerEvents: 'none', userSelect: 'none' },
  bar: { justifyContent: 'center' },
  button: { width: 150 },
})
