import { LinearGradient, type LinearGradientProps } from 'expo-linear-gradient'
import { StyleSheet } from 'react-native'
import { Button, type ButtonProps } from '@/components/Button'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { disabledStatus } from '@/components/Meet/status'

export type Gradient = Pick<LinearGradientProps, 'colors' | 'start' | 'end'>

type ThemedButtonsProps = Pick<MeetJoinState, 'meetingStatus' | 'registration'> & {
  gradient: Gradient
  /** Called when the user has registered for a meeting that has no form. */
  onJoined?: () => void
}

/** Like `JoinBar`, in the colours of a themed layout, but without a way to change the answers in the form. */
export function ThemedButtons(props: ThemedButtonsProps) {
  const { meetingStatus, registration, gradient, onJoined } = props
  const { label, isCancellable, underWay, act, cancel } = registration
  return (
    <>
      {label && (
        <GradientButton
          gradient={gradient}
          label={meetingStatus === 'JOIN_NOT' ? '立即报名' : label}
          loading={underWay === 'act'}
          disabled={!!underWay || disabledStatus.includes(meetingStatus)}
          onPress={() => act(onJoined)}
        />
      )}
      {isCancellable && meetingStatus !== 'JOIN_UPLOADING' && (
        <Button
          label="取消参会"
          loading={underWay === 'cancel'}
          disabled={!!underWay}
          style={styles.button}
          onPress={cancel}
        />
      )}
    </>
  )
}

export const GradientButton = ({ gradient, ...props }: ButtonProps & { gradient: Gradient }) => (
  <LinearGradient {...gradient} style={styles.gradient}>
    <Button type="primary" {...props} style={!props.disabled && styles.clear} />
  </LinearGradient>
)

const styles = StyleSheet.create({
  gradient: { flex: 1, borderRadius: 8, overflow: 'hidden' },
  clear: { backgroundColor: 'transparent' },
  button: { flex: 1 },
})
