import { ActivityIndicator, StyleSheet, Text } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { GradientBackground } from '@/components/GradientBackground'
import { Picture } from '@/components/Icon/Picture'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { ScreenProps, WXAuthScreens } from '@/routes/routes'
import { usePayment } from './usePayment'

/** Takes a payment in WeChat's browser. WeChat redirects here with a code that identifies the user. */
export function Pay({ route }: ScreenProps<WXAuthScreens, 'Pay'>) {
  const { goBack } = useNavigation()
  const stage = usePayment(route.params)
  if (!stage) return null

  const { title, message, hasFailed } = stage
  return (
    <>
      <GradientBackground style={styles.band} />
      <Card style={styles.card}>
        {hasFailed ? (
          <Picture name="failure" />
        ) : (
          <ActivityIndicator size="large" color={theme.primaryColor} style={styles.wait} />
        )}
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
        <Text role={hasFailed ? 'alert' : 'status'} style={styles.message}>
          {message}
        </Text>
        <Button
          type={hasFailed ? 'primary' : 'default'}
          label={hasFailed ? '重新支付' : '取消支付'}
          style={styles.button}
          onPress={goBack}
        />
      </Card>
    </>
  )
}

const styles = StyleSheet.create({
  band: { height: 120 },
  card: { alignItems: 'center', gap: 12, margin: 20, marginTop: -80, paddingVertical: 30 },
  wait: { height: 120 },
  title: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  message: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: 12 },
})
