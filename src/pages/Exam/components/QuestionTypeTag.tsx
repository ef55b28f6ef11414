import { StyleSheet } from 'react-native'
import { Tag } from '@/components/Tag'
import { theme } from '@/components/theme'
import { questionTypeNames } from '../questions'

export const QuestionTypeTag = ({ type }: { type: number }) => (
  <Tag
    text={questionTypeNames[type]}
    color={theme.primaryColor}
    backgroundColor={theme.white}
    style={styles.tag}
  />
)

const styles = StyleSheet.create({ tag: { borderWidth: 1, borderColor: theme.primaryColor } })
