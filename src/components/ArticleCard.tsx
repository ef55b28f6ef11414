import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import type { ScienceListItem } from '@/services/science'
import { ListCard } from './ListCard'
import { highlightKeyword } from './Search/highlightKeyword'
import { theme } from './theme'

type ArticleCardProps = {
  article: ScienceListItem
  /** The search text, which is highlighted in the title. */
  keyword: string
  /** Shown below the texts, beside the picture. */
  children?: ReactNode
  /** Shown below everything else. */
  foot?: ReactNode
}

export function ArticleCard({ article, keyword, children, foot }: ArticleCardProps) {
  const { navigate } = useNavigation()
  const { id, title, subtitle, headImg } = article
  return (
    <ListCard
      title={highlightKeyword(keyword, title)}
      titleLines={2}
      photo={{ src: headImg, icon: 'file' }}
      hasPhotoLast
      foot={foot}
      onPress={() => navigate('DynamicDetail', { id })}
    >
      <Text numberOfLines={1} style={styles.subtitle}>
        {subtitle}
      </Text>
      {children}
    </ListCard>
  )
}

const styles = StyleSheet.create({
  subtitle: { ...theme.text.small, color: theme.slate },
})
