import { Pressable, StyleSheet, Text } from 'react-native'
import { LoadingFooter } from './LoadingFooter'

type LoadingOrRetryProps = { isLoading: boolean; hasFailed: boolean; onRetry: () => void }

/** Stands where something will be: it is on its way, or it failed and a press asks again. */
export function LoadingOrRetry({ isLoading, hasFailed, onRetry }: LoadingOrRetryProps) {
  if (isLoading) return <LoadingFooter />
  if (!hasFailed) return null
  return (
    <Pressable role="button" style={styles.retry} onPress={onRetry}>
      <Text style={styles.text}>加载失败，点击重试</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  retry: { minHeight: 44, alignItems: 'center', justifyContent: 'center', padding: 8 },
  text: { color: '#555555', fontSize: 14 },
})
