import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { theme } from '../theme'

/** Shows the keyword in bold wherever the text contains it. The result belongs inside a `Text`. */
export function highlightKeyword(keyword: string | undefined, text: string | undefined): ReactNode {
  if (!keyword || !text?.includes(keyword)) return text
  const marked = (index: number) => (
    <Text key={index} style={styles.keyword}>
      {keyword}
    </Text>
  )
  return text.split(keyword).flatMap((plain, index) => (index ? [marked(index), plain] : plain))
}

const styles = StyleSheet.create({ keyword: { color: theme.primaryColor, fontWeight: 'bold' } })
