import { StyleSheet, type ViewProps } from 'react-native'
import { ScrollPage } from '@/components/ScrollPage'

/** The scrolling part of a page with one question. A `key` for each question lets it begin at the top. */
export const QuestionPage = ({ children }: Pick<ViewProps, 'children'>) => (
  <ScrollPage contentContainerStyle={styles.content}>{children}</ScrollPage>
)

const styles = StyleSheet.create({ content: { gap: 20, padding: 20 } })
