import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { ArticleCard } from '@/components/ArticleCard'
import { Icon } from '@/components/Icon'
import { Tag } from '@/components/Tag'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import type { ScienceListItem } from '@/services/science'

type FavouriteCardProps = {
  article: ScienceListItem
  kind?: string
  keyword: string
  /** What else there is to do with it. */
  onMore: () => void
}

export const FavouriteCard = ({ article, kind, keyword, onMore }: FavouriteCardProps) => (
  <ArticleCard
    article={article}
    keyword={keyword}
    foot={
      <View style={styles.foot}>
        <Tag text={kind} />
        <Touch aria-label="更多" style={styles.more} onPress={onMore}>
          <Text style={styles.date}>
            {article.publishDate && dayjs(article.publishDate).format('YYYY年MM月DD日')}
          </Text>
          <Icon name="more" size={18} color={theme.slate} />
        </Touch>
      </View>
    }
  />
)

const styles = StyleSheet.create({
  foot: { flexDirection: 'row', alignItems: 'center' },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginLeft: 'auto',
    marginVertical: -13,
    marginRight: -10,
    paddingVertical: 13,
    paddingHorizontal: 10,
  },
  date: { ...theme.text.small, color: theme.slate },
})
