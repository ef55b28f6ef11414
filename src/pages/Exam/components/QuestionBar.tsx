import { type ReactNode, useState } from 'react'
import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button, type ButtonProps } from '@/components/Button'
import type { QuestionItem } from '../questions'
import { AnswerSheetButton } from './AnswerSheetButton'
import { AnswerSheetPopup } from './AnswerSheetPopup'

type QuestionBarProps = {
  list: QuestionItem[]
  /** The place of the question on screen. */
  index: number
  show: (index: number) => void
  /** In the place of the button that leads to the next question. */
  next?: Pick<ButtonProps, 'label' | 'onPress' | 'loading' | 'disabled'>
  /** In the answer sheet; without it there is nothing to hand in. */
  onSubmitExam?: () => void
  /** Other buttons. */
  children?: ReactNode
}

/** Leads from question to question. */
export function QuestionBar({ list, index, show, next, onSubmitExam, children }: QuestionBarProps) {
  const [isSheetOpen, setSheetOpen] = useState(false)
  const close = () => setSheetOpen(false)

  return (
    <BottomBar>
      <AnswerSheetButton onPress={() => setSheetOpen(true)} />
      {children}
      {index > 0 && <Button label="上一题" style={styles.button} onPress={() => show(index - 1)} />}
      <Button
        type="primary"
        label="下一题"
        style={styles.button}
        onPress={() => show(index + 1)}
        {...next}
      />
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
    </BottomBar>
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
