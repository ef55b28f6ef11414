/*
 * Shows a sheet with a paper's name, its remarks and one card for each earlier result, loaded by
 * the paper's id. Where the paper permits details, a press on a card closes the sheet and opens
 * the screen of that result.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions } from 'react-native'
import { Empty } from '@/components/Empty'
import { Icon } from '@/components/Icon'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { queryMockResultList } from '@/services/exam/results'
import type { PaperItem } from '@/services/exam/types'
import { useDispatch } from '@/store'

type MockRecordProps = { paper: PaperItem; onClose: () => void }

/** The user's earlier results in a paper. */
export function MockRecord({ paper, onClose }: MockRecordProps) {
  // `id` gets another name here, because the cards below use `id` for a single result.
  const { id: paperId, paperName, paperContent, showScore } = paper
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  // The scrolling part takes half of the window's height, such as 400 of 800, and follows when the
  // window changes its size.
  const { height } = useWindowDimensions()
  const { record, ...loading } = useRecord(paperId, () => dispatch(queryMockResultList(paperId)))
  // Any value but 'Y' still lists the scores, but the cards then have neither an arrow nor a press
  // handler.
  const hasDetails = showScore === 'Y'

  // The state that shows the sheet belongs to the caller, and navigating alone wouldn't reset it.
  // So the sheet is closed first.
  function open(id: string) {
    onClose()
    navigate('Exam', { screen: 'Result', params: { id, type: 'MOCK', showScore } })
  }
  return (
    <Sheet label="往期结果" onClose={onClose}>
      <SheetBar title="往期结果" onClose={onClose} />
      <ScrollView style={{ height: height * 0.5 }} contentContainerStyle={styles.content}>
        <Text style={styles.name}>{paperName}</Text>
        <Text style={styles.notice}>
          考试备注：{paperContent?.replaceAll('index', ' ') || '无'}
        </Text>
        {!record && <Notice {...loading} />}
        {record?.list.map(({ id, fillDate, finalScore }) => (
          <ListCard
            key={id}
            title={`考试得分：${finalScore ?? 0}分`}
            aside={hasDetails && <Icon name="forward" size={14} color={theme.grey} />}
            onPress={hasDetails ? () => open(id) : undefined}
          >
            <InfoRow isSmall label="考试时间" value={fillDate} />
          </ListCard>
        ))}
        {record && !record.list.length && <Empty />}
      </ScrollView>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  content: { paddingBottom: 20 },
  name: {
    ...theme.text.large,
    paddingHorizontal: 20,
    color: theme.black,
    fontWeight: 'bold',
  },
  notice: { ...theme.text.small, paddingHorizontal: 20, color: theme.slate },
})
