/*
 * Asks the viewer for a name and hands it to `onCheckIn`. Once that succeeds, the form gives way
 * to a success message, and a second later the result goes to `onDone`. The component doesn't
 * close itself: its parent has to do so after `onDone` or `onLeave`.
 */
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSubmit } from '@/hooks/useSubmit'
import { Button } from '../../Button'
import { Card } from '../../Card'
import { Icon } from '../../Icon'
import { Picture } from '../../Icon/Picture'
import { DialogInput } from '../../Modal/DialogInput'
import { toast } from '../../Toast/toasts'
import { theme } from '../../theme'
import type { CheckIn } from './due'

type ConfirmModalProps = {
  /**
   * If it rejects, `isSigned` stays false: the form remains with the typed name, and the viewer
   * can try again.
   */
  onCheckIn: (name: string) => Promise<CheckIn>
  /** Called after the viewer has seen the success message. */
  onDone: (checkIn: CheckIn) => void
  onLeave: () => void
}

export function ConfirmModal({ onCheckIn, onDone, onLeave }: ConfirmModalProps) {
  // The margin grows with the window: at a height of 800 points, it is 120.
  const { height } = useWindowDimensions()
  const [name, setName] = useState('')
  const [isSigned, setSigned] = useState(false)
  const { submit, isBusy } = useSubmit(async () => {
    const checkIn = await onCheckIn(name)
    setSigned(true)
    // `ForceWatch` stores the result, which moves the due time and so closes the panel. Without
    // the delay, the message would vanish at once.
    setTimeout(() => onDone(checkIn), 1000)
  }, '签到失败！')

  // Serves both the button and the keyboard's submit key, so an empty name is refused either way.
  function confirm() {
    if (name) submit()
    else toast.show('不可提交空内容！')
  }

  return (
    // Leaves room for toasts.
    <Card style={[styles.card, { marginBottom: height * 0.15 }]}>
      {isSigned ? (
        <>
          <Picture name="success" size={96} />
          <Text style={styles.title}>签到成功！</Text>
        </>
      ) : (
        <>
          <View style={styles.heading}>
            <Icon name="clock" color={theme.primaryColor} />
            <Text style={styles.title}>签到</Text>
          </View>
          <Text style={styles.info}>请签到后继续观看</Text>
          <DialogInput
            placeholder="请输入姓名"
            aria-label="姓名"
            autoComplete="name"
            value={name}
            onChangeText={setName}
            onSubmitEditing={confirm}
          />
          <View style={styles.buttons}>
            <Button {...button} label="返回上一页" onPress={onLeave} />
            <Button
              {...button}
              type="primary"
              label="确认签到"
              loading={isBusy}
              disabled={isBusy}
              onPress={confirm}
            />
          </View>
        </>
      )}
    </Card>
  )
}

const styles = StyleSheet.create({
  card: { alignSelf: 'center', width: 295, alignItems: 'center', gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  info: { ...theme.text.normal, color: theme.slate },
  buttons: { alignSelf: 'stretch', flexDirection: 'row', gap: 12 },
  button: { flex: 1 },
  label: theme.text.normal,
})

/**
 * Has to stand below `styles`, which it reads while the module loads. The component reads it only
 * when it renders.
 */
const button = { height: 40, style: styles.button, labelStyle: styles.label }
