/*
 * Passes an essay's text through to a tall AnswerBox, reporting the whole text at each change.
 */
import { AnswerBox } from './AnswerBox'

type EssayAnswerProps = { value: string; disabled?: boolean; onPress: (text: string) => void }

export const EssayAnswer = ({ value, disabled, onPress }: EssayAnswerProps) => (
  <AnswerBox label="答案" value={value} disabled={disabled} onType={onPress} isTall />
)
