import { type ReactNode, useState } from 'react'
import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { SubmitBar, type SubmitBarProps } from '@/components/SubmitBar'
import type { QuestionItem } from '../questions'
import { AnswerSheetButton } from './AnswerSheetButton'
import { AnswerSheetPopup } from './AnswerSheetPopup'

type QuestionBarProps = {
  list: QuestionItem[]
  /** The index in `list` of the question that is shown. */
  index: number
  show: (index: number) => void
  /** Changes the main button, which otherwise shows the next question. */
  next?: Partial<Pick<SubmitBarProps, 'label' | 'submit' | 'isBusy'>>
  /** Called from the answer sheet. Missing if there is nothing to hand in. */
  onSubmitExam?: () => void
  children?: ReactNode
}

export function QuestionBar({ list, index, show, next, onSubmitExam, children }: QuestionBarProps) {
  const [isSheetOpen, setSheetOpen] = useState(false)
  const close = () => setSheetOpen(false)

  return (
    <>
      <SubmitBar label="下一题" submit={() => show(index + 1)} {...next}>
        <AnswerSheetButton onPress={() => setSheetOpen(true)} />
        {children}
        {index > 0 && (
          <Button label="上一题" style={styles.button} onPress={() => show(index - 1)} />
        )}
      </SubmitBar>
      {isSheetOpen && (
        <AnswerSheetPopup
          list={list}
          currentIndex={index + 1}
          onClose={close}
          onPress={(chosen) => {
            close()
            show(chosen)
          }}
          onSubmitExam={
            onSubmitExam &&
            (() => {
              close()
              onSubmitExam()
            })
          }
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
