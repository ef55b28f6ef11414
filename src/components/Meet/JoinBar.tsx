/*
 * Turns the state of a registration into the buttons at the bottom of the page. Without
 * `showBottom`, the sign-in bar is all that can appear. Otherwise there are up to two buttons, and
 * `underWay` disables both while its value decides which one shows that it is loading.
 */
import { StyleSheet } from 'react-native'
import type { MeetInfo, MeetStatus } from '@/services/meet/types'
import { BottomBar } from '../BottomBar'
import { Button } from '../Button'
import { SubmitBar } from '../SubmitBar'
import { disabledStatus } from './status'
import type { Registration } from './useRegistration'

type JoinBarProps = {
  meetInfo: MeetInfo
  meetingStatus: MeetStatus | ''
  showBottom: boolean
  registration: Registration
}

/** The buttons to register for a meeting, to change or cancel the registration, to pay, or to sign in. */
export function JoinBar({ meetInfo, meetingStatus, showBottom, registration }: JoinBarProps) {
  const { label, isCancellable, offersLogin, underWay, ...actions } = registration
  if (!showBottom) {
    return offersLogin ? <SubmitBar label="登   录" submit={actions.signIn} /> : null
  }
  // A meeting with a `formId` gets the button to update, one without it the button to cancel,
  // never both. An empty `meetingStatus` doesn't disable the main button.
  return (
    <BottomBar>
      {isCancellable && (
        <Button
          label={meetInfo.formId ? '更新报名' : '取消报名'}
          loading={underWay === 'cancel'}
          disabled={!!underWay}
          style={styles.button}
          onPress={meetInfo.formId ? actions.update : actions.cancel}
        />
      )}
      {label && (
        <Button
          type="primary"
          label={label}
          loading={underWay === 'act'}
          disabled={!!underWay || disabledStatus.includes(meetingStatus)}
          style={styles.button}
          onPress={() => actions.act()}
        />
      )}
    </BottomBar>
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
