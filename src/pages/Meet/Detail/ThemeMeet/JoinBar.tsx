import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { type Gradient, ThemedButtons } from '../ThemedButtons'

export function ThemeJoinBar({ showBottom, ...meeting }: MeetJoinState) {
  const { offersLogin, signIn } = meeting.registration
  if (!showBottom && !offersLogin) return null
  return (
    <BottomBar style={styles.bar}>
      {showBottom ? (
        <ThemedButtons {...meeting} gradient={BLUE} />
      ) : (
        <Button type="primary" label="登   录" style={styles.button} onPress={signIn} />
      )}
    </BottomBar>
  )
}

const BLUE: Gradient = { colors: ['#00b0f2', '#0007a0'] }

const styles = StyleSheet.create({
  bar: { backgroundColor: '#C4DEF4' },
  button: { flex: 1 },
})
