import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import type { ScienceListItem } from '@/services/science'
import { Card } from './Card'
import { Photo } from './Photo'
import { highlightKeyword } from './Search/highlightKeyword'
import { Touch } from './Touch'
import { theme } from './theme'

type ArticleCardProps = {
  article: ScienceListItem
  /** What the list was searched for. */
  keyword: string
  /** Below the texts, beside the picture. */
  children?: ReactNode
  /** Below everything. */
  foot?: ReactNode
}

/** A row of a list, which opens its article. */
export function ArticleCard({ article, keyword, children, foot }: ArticleCardProps) {
  const { navigate } = useNavigation()
  const { id, title, subtitle, headImg } = article
  return (
    <Touch role="link" onPress={() => navigate('DynamicDetail', { id })}>
      <Card style={styles.card}>
        <View style={styles.content}>
          <View style={styles.texts}>
            <Text numberOfLines={2} style={styles.title}>
              {highlightKeyword(keyword, title)}
            </Text>
            <Text numberOfLines={1} style={styles.subtitle}>
              {subtitle}
            </Text>
            {children}
          </View>
          <Photo src={headImg} icon="file" style={styles.picture} />
        </View>
        {foot}
      </Card>
    </Touch>
  )
}

const styles = StyleSheet.create({
  card: { gap: 8, marginTop: 10, marginHorizontal: 20, paddingHorizontal: 10, paddingVertical: 10 },
  content: { flexDirection: 'row', gap: 10 },
  texts: { flex: 1, minWidth: 0, justifyContent: 'center', gap: 2 },
  title: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  subtitle: { ...theme.text.small, color: theme.slate },
  picture: { width: 100, height: 56, borderRadius: 8 },
})
