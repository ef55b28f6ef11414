/*
 * Fills the bottom of the blue layout with the themed buttons, a login button or nothing.
 */
import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { SubmitBar } from '@/components/SubmitBar'
import { type Gradient, ThemedButtons } from '../ThemedButtons'

export function ThemeJoinBar({ showBottom, ...meeting }: MeetJoinState) {
  const { offersLogin, signIn } = meeting.registration
  // The login button is considered only when showBottom is false. If the registration doesn't
  // offer a login either, no bar is rendered.
  if (!showBottom) {
    return offersLogin ? <SubmitBar label="登   录" submit={signIn} style={styles.bar} /> : null
  }
  return (
    <BottomBar style={styles.bar}>
      <ThemedButtons {...meeting} gradient={BLUE} />
    </BottomBar>
  )
}

const BLUE: Gradient = { colors: ['#00b0f2', '#0007a0'] }

const styles = StyleSheet.create({ bar: { backgroundColor: '#C4DEF4' } })
