/*
 * Draws a questionnaire or a scale as a ListCard, with a button beside the name and the fill time
 * below it if there is one. The flag isFill sets the look of the button and what onPress receives;
 * the caller decides where that leads.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text } from 'react-native'
import { Button } from '@/components/Button'
import { ListCard } from '@/components/ListCard'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { theme } from '@/components/theme'
import type { Questionnaire } from '@/services/questionnaire'

type QuestionnaireCardProps = {
  questionnaire: Questionnaire
  /**
   * MainPage passes its search text; FormPage has no search and leaves this out.
   */
  keyword?: string
  /** "EDIT": to fill in the questionnaire. undefined: to read the answers. */
  onPress: (type?: 'EDIT') => void
}

export function QuestionnaireCard({ questionnaire, keyword, onPress }: QuestionnaireCardProps) {
  const { formName, fillDate, isFill } = questionnaire
  const isFilled = isFill === 'Y'
  // MainPage hands the argument on to Detail as its type. FormPage ignores it and opens the scale
  // with 'EDIT' in either case.
  const open = () => onPress(isFilled ? undefined : 'EDIT')

  return (
    <ListCard
      title={highlightKeyword(keyword, formName)}
      aside={
        <Button
          type={isFilled ? 'default' : 'primary'}
          size="mini"
          label={isFilled ? '查看' : '去填写'}
          accessibilityLabel={`${isFilled ? '查看' : '填写'}${formName}`}
          style={styles.button}
          onPress={open}
        />
      }
      onPress={open}
    >
      {fillDate && (
        <Text numberOfLines={1} style={styles.time}>
          {dayjs(fillDate).format('YYYY年MM月DD日 HH:mm:ss')}
        </Text>
      )}
    </ListCard>
  )
}

const styles = StyleSheet.create({
  time: { ...theme.text.small, color: theme.slate },
  button: { minWidth: 66 },
})
