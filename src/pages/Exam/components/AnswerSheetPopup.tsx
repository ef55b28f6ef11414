import { ScrollView, StyleSheet, View } from 'react-native'
import { Button } from '@/components/Button'
import { Sheet, SheetBar } from '@/components/Modal/Sheet'
import type { QuestionItem } from '../questions'
import { AnswerSheetGrid } from './AnswerSheetGrid'

type AnswerSheetPopupProps = {
  list: QuestionItem[]
  /** The place of the question on screen, from 1. */
  currentIndex: number
  onClose: () => void
  /** Gets the place of the pressed question, from 0. */
  onPress: (place: number) => void
  /** Missing if there is nothing to hand in. */
  onSubmitExam?: () => void
}

export function AnswerSheetPopup({ onClose, onSubmitExam, ...props }: AnswerSheetPopupProps) {
  return (
    <Sheet label="答题卡" onClose={onClose}>
      <SheetBar title="答题卡" onClose={onClose} />
      <ScrollView style={styles.list} contentContainerStyle={styles.content}>
        <AnswerSheetGrid {...props} />
      </ScrollView>
      {onSubmitExam && (
        <View style={styles.foot}>
          <Button type="primary" label="确认交卷" onPress={onSubmitExam} />
        </View>
      )}
    </Sheet>
  )
}

const styles = StyleSheet.create({
  list: { height: 230 },
  content: { paddingHorizontal: 14, paddingBottom: 20 },
  foot: { paddingVertical: 13, paddingHorizontal: 20 },
})
