import { ScrollView, StyleSheet, type ViewProps } from 'react-native'

/** What belongs to one question, over the bar that leads to the next. Its key is the question's. */
export const QuestionPage = ({ children }: Pick<ViewProps, 'children'>) => (
  <ScrollView
    keyboardShouldPersistTaps="handled"
    automaticallyAdjustKeyboardInsets
    contentContainerStyle={styles.content}
  >
    {children}
  </ScrollView>
)

const styles = StyleSheet.create({ content: { gap: 20, padding: 20 } })
