import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import type { PaperItem } from '@/services/exam/types'

type PaperLongCardProps = {
  paper: PaperItem
  /** What the list was searched for. */
  keyword?: string
  /** Only a formal exam shows whether the user has passed. */
  isFormal?: boolean
  children?: ReactNode
}

const TAKEN = { text: '已考核', color: theme.typeColor.primary.text }
const statuses: { [status in string]?: { text: string; color: string } } = {
  1: TAKEN,
  2: { text: '未开始', color: theme.warnColor },
  3: { text: '考核中', color: theme.typeColor.success.text },
  4: { text: '考试结束', color: '#A5AEC1' },
}

export function PaperLongCard({ paper, keyword, isFormal, children }: PaperLongCardProps) {
  const { paperName, paperStatus = '', startTime, endTime, questionTimes } = paper
  const { text, color } = statuses[paperStatus] ?? TAKEN
  return (
    <ListCard
      title={highlightKeyword(keyword, paperName)}
      aside={<Text style={[styles.status, { color }]}>{text}</Text>}
      foot={
        <View style={styles.foot}>
          {(isFormal && outcomeOf(paper)) || (
            <View style={styles.duration}>
              <Icon name="clock" size={14} color={theme.slate} />
              <Text style={styles.text}>
                时长：<Text style={styles.minutes}>{questionTimes}分钟</Text>
              </Text>
            </View>
          )}
          <View style={styles.buttons}>{children}</View>
        </View>
      }
    >
      <InfoRow isSmall label="开始时间" value={startTime} />
      <InfoRow isSmall label="结束时间" value={endTime} />
    </ListCard>
  )
}

/** Whether the user has passed, once that is known. */
function outcomeOf({ paperStatus, finalScore, passScore, showScore }: PaperItem) {
  const isOver = paperStatus === '4'
  if (!isOver && paperStatus !== '1') return undefined
  if (finalScore === undefined) return isOver && <Tag text="未考核" />
  if (showScore === 'N' || !Number(passScore)) return undefined
  return Number(finalScore) >= Number(passScore) ? (
    <Tag type="success" text="通过" />
  ) : (
    <Tag type="danger" text="未通过" />
  )
}

const styles = StyleSheet.create({
  status: theme.text.small,
  foot: {
    minHeight: 32,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
  },
  duration: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { ...theme.text.small, color: theme.slate },
  minutes: { color: theme.black, fontWeight: 'bold' },
  buttons: { flexDirection: 'row', alignItems: 'center', gap: 10 },
})
