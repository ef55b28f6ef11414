import dayjs from 'dayjs'
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native'
import { Empty } from '@/components/Empty'
import { InfoRow } from '@/components/InfoRow'
import { ListCard } from '@/components/ListCard'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import { Notice } from '@/components/Notice'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { getQuestionRecord } from '@/services/exam/banks'
import { useDispatch } from '@/store'
import { describePractice, practiceResultScreen } from '../practiceRecords'
import { PracticeCounts } from './PracticeCounts'

type PracticeRecordPopupProps = { questionTag: string; onClose: () => void }

export function PracticeRecordPopup({ questionTag, onClose }: PracticeRecordPopupProps) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { height } = useWindowDimensions()
  const { record, ...loading } = useRecord(questionTag, () =>
    dispatch(getQuestionRecord({ pageIndex: 1, pageSize: 20, param: questionTag })),
  )

  function open(id: string) {
    onClose()
    navigate('Exam', practiceResultScreen(id))
  }
  return (
    <Sheet label="往期结果" onClose={onClose}>
      <SheetBar title={`往期结果 - ${questionTag}`} onClose={onClose} />
      <ScrollView style={{ height: height * 0.5 }} contentContainerStyle={styles.content}>
        {!record && <Notice {...loading} />}
        {record?.list.map((practice) => (
          <ListCard
            key={practice.mongoId}
            title={`练习题数：${practice.totalCount}题[${describePractice(practice)}]`}
            onPress={() => open(practice.mongoId)}
          >
            <PracticeCounts {...practice} />
            <InfoRow
              isSmall
              label="练习时间"
              value={`${dayOf(practice.startTime)} ~ ${dayOf(practice.endTime)}`}
            />
          </ListCard>
        ))}
        {record && !record.list.length && <Empty />}
      </ScrollView>
    </Sheet>
  )
}

const dayOf = (time: string) => dayjs(time).format('MM月DD日 HH:mm')

const styles = StyleSheet.create({ content: { paddingBottom: 20 } })
