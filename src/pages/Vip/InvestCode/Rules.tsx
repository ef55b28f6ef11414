import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'

const rules = {
  参与方式: ['输入有效邀请码即可领取Pelura会员；', '每个账号仅限参与一次；'],
  使用规则: ['会员权益仅限领取账号本人使用；', '禁止任何形式的转让、出售或商业用途；'],
  活动说明: [
    '权益到账时间可能因系统处理有所延迟，请以实际到账为准；',
    'Pelura平台保留对活动规则及会员权益的最终解释权；',
  ],
}

export const Rules = () => (
  <View style={styles.box}>
    {Object.entries(rules).map(([title, lines]) => (
      <View key={title}>
        <Text style={styles.title}>{title}</Text>
        {lines.map((line) => (
          <View key={line} style={styles.line}>
            <Text style={styles.text}>·</Text>
            <Text style={[styles.text, styles.words]}>{line}</Text>
          </View>
        ))}
      </View>
    ))}
  </View>
)

const styles = StyleSheet.create({
  box: { gap: 12, padding: 14, borderRadius: 10, backgroundColor: '#FFF4EC' },
  title: { ...theme.text.normal, color: '#A81313', fontWeight: 'bold' },
  line: { flexDirection: 'row', gap: 6 },
  text: { ...theme.text.small, color: '#7A4A33' },
  words: { flex: 1 },
})
