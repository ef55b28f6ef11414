import { BLANKS, CHOICES, ESSAY, type QuestionItem } from '../questions'
import { EssayAnswer } from './EssayAnswer'
import { FillBlankAnswer } from './FillBlankAnswer'
import { OptionList } from './OptionList'

type AnswerInputProps = {
  question: QuestionItem
  /** Gets the key of the pressed option, or the whole text. */
  onPress?: (input: string) => void
}

/** Takes the answer to a question of any type, until the question has been judged. */
export function AnswerInput({ question, onPress = () => {} }: AnswerInputProps) {
  const { id, type, answer, underCount, options = [], disabled } = question
  const props = { disabled, onPress }
  if (type === ESSAY) return <EssayAnswer key={id} value={answer} {...props} />
  if (type === BLANKS) {
    return <FillBlankAnswer key={id} value={answer} underCount={underCount} {...props} />
  }
  return <OptionList list={options} isMultiple={type === CHOICES} {...props} />
}
