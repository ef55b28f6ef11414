/*
 * Draws one questionnaire as a card with its name, the time it was filled in and a button. The
 * flag isFill decides the button's colour, its label and the argument for onPress, so that these
 * agree. Navigation is left to the caller.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { highlightKeyword } from '@/components/Search/highlightKeyword'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { Questionnaire } from '@/services/questionnaire'

type QuestionnaireCardProps = {
  questionnaire: Questionnaire
  /**
   * Goes to highlightKeyword together with the name; the card itself doesn't filter by it.
   */
  keyword: string
  /** "EDIT": to be filled in; nothing: to be read again. */
  onPress: (type?: 'EDIT') => void
}

export function QuestionnaireCard({ questionnaire, keyword, onPress }: QuestionnaireCardProps) {
  const { formName, fillDate, isFill } = questionnaire
  // A missing isFill counts as not filled in, just like any value other than 'Y'.
  const isFilled = isFill === 'Y'
  // Card and button share this handler, so both lead to the same place: with 'Y' it passes
  // undefined, otherwise 'EDIT'.
  const open = () => onPress(isFilled ? undefined : 'EDIT')

  return (
    <Touch role="link" style={styles.card} onPress={open}>
      <View style={styles.text}>
        <Text numberOfLines={1} style={styles.title}>
          {highlightKeyword(keyword, formName)}
        </Text>
        {fillDate && (
          <Text numberOfLines={1} style={styles.time}>
            {dayjs(fillDate).format('YYYY年MM月DD日 HH:mm:ss')}
          </Text>
        )}
      </View>
      <Button
        type={isFilled ? 'default' : 'primary'}
        size="mini"
        label={isFilled ? '查看' : '去填写'}
        accessibilityLabel={`${isFilled ? '查看' : '填写'}${formName}`}
        style={styles.button}
        onPress={open}
      />
    </Touch>
  )
}

/**
 * The text column takes the width that the button leaves, and its lines are cut to one, so a long
 * name doesn't push the button out.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginTop: 12,
    marginHorizontal: 20,
    padding: 16,
    borderRadius: 8,
    backgroundColor: theme.white,
  },
  text: { flex: 1, gap: 6 },
  title: { ...theme.text.large, color: theme.black },
  time: { ...theme.text.small, color: theme.grey },
  button: { minWidth: 66 },
})
