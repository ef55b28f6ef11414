import { StyleSheet, type ViewProps } from 'react-native'
import { ScrollPage } from '@/components/ScrollPage'

/** What belongs to one question, over the bar that leads to the next. Its key is the question's. */
export const QuestionPage = ({ children }: Pick<ViewProps, 'children'>) => (
  <ScrollPage contentContainerStyle={styles.content}>{children}</ScrollPage>
)

const styles = StyleSheet.create({ content: { gap: 20, padding: 20 } })
