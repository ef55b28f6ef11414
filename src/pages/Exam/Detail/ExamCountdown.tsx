import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { theme } from '@/components/theme'
import { useTimeLeft } from '@/hooks/useTimeLeft'

export function ExamCountdown({ endTime }: { endTime: number }) {
  const left = useTimeLeft(endTime)
  const parts = [left / 3600, (left / 60) % 60, left % 60]
  return (
    <View role="timer" style={styles.clock}>
      <Icon name="clock" size={16} color={theme.primaryColor} />
      <Text style={styles.text}>
        {left ? parts.map((part) => `${Math.floor(part)}`.padStart(2, '0')).join(':') : '已结束'}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  clock: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...theme.text.normal, color: theme.black, fontVariant: ['tabular-nums'] },
})
