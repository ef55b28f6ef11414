import { StyleSheet, Text, View } from 'react-native'
import { IconLine } from '@/components/IconLine'
import { TipInfo } from '@/components/TipInfo'
import { theme } from '@/components/theme'
import type { Position } from '@/services/recruit'

/** The employer's answers to an application, by `applyStatus`. */
const feedback: Record<string, { text: string; isBad?: boolean }> = {
  W: { text: '简历已成功投递' },
  X: { text: '简历已成功投递' },
  N: { text: '岗位不匹配', isBad: true },
  Z: { text: '等待面试' },
  Y: { text: '已录用' },
}

export const Header = ({ position }: { position: Position }) => {
  const { positionName, salaryRange, companyName, companyType, liaison, applyStatus } = position
  const answer = feedback[applyStatus ?? '']
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <Text role="heading" style={styles.name}>
          {positionName}
        </Text>
        <Text style={styles.salary}>{salaryRange}</Text>
      </View>
      <IconLine
        icon="hospital"
        text={[companyName || '未知', companyType].filter(Boolean).join('  ')}
      />
      <IconLine icon="user" text={liaison || '未知'} />
      {answer && (
        <TipInfo
          isShowIcon
          success={!answer.isBad}
          msg={`投递反馈：${answer.text} `}
          style={styles.answer}
          blockStyle={styles.answerBar}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  header: { gap: 8, paddingBottom: 16, borderBottomWidth: 1, borderBottomColor: theme.line },
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  name: { ...theme.text.title, flex: 1, minWidth: 0, color: theme.black, fontWeight: 'bold' },
  salary: { ...theme.text.large, color: theme.primaryColor, fontWeight: 'bold' },
  answer: { width: '100%', marginTop: 7 },
  answerBar: { minHeight: 30 },
})
