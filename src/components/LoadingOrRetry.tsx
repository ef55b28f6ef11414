import { useEffect, useState } from 'react'
import { ActivityIndicator, Pressable, StyleSheet, Text } from 'react-native'
import { LoadingFooter } from './LoadingFooter'

type LoadingOrRetryProps = { isLoading: boolean; hasFailed: boolean; onRetry: () => void }

const PATIENCE = 10_000

/**
 * Stands where something will be: it is on its way, or it failed and a press asks again. So does one
 * after a while, for a request may be stuck where the next one gets through.
 */
export function LoadingOrRetry({ isLoading, hasFailed, onRetry }: LoadingOrRetryProps) {
  const [isLate, setLate] = useState(false)
  if (isLate && !isLoading) setLate(false)
  useEffect(() => {
    if (!isLoading || isLate) return
    const timer = setTimeout(() => setLate(true), PATIENCE)
    return () => clearTimeout(timer)
  }, [isLoading, isLate])

  if (isLoading && !isLate) return <LoadingFooter />
  if (!isLoading && !hasFailed) return null

  function retry() {
    setLate(false)
    onRetry()
  }
  return (
    <Pressable role="button" style={styles.retry} onPress={retry}>
      {isLoading && <ActivityIndicator size="small" color="#888888" />}
      <Text style={styles.text}>{isLoading ? '网络较慢，点击重试' : '加载失败，点击重试'}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  retry: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    padding: 8,
  },
  text: { color: '#555555', fontSize: 14 },
})
