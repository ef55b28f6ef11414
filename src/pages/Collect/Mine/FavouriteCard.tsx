/*
 * Shows one favourite article with its kind, its date and a "more" button that opens an action
 * sheet. Choosing the sheet's action removes the article from the favourites on the server and
 * then tells the parent through `onRemove`. The card keeps no list state itself, so its row stays
 * until the parent reloads.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { ArticleCard } from '@/components/ArticleCard'
import { Icon } from '@/components/Icon'
import { useActionSheet } from '@/components/Modal/ActionSheet'
import { Tag } from '@/components/Tag'
import { toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { collectArtical, type ScienceListItem } from '@/services/science'
import { useDispatch } from '@/store'

type FavouriteCardProps = {
  article: ScienceListItem
  kind?: string
  keyword: string
  onRemove: () => void
}

export function FavouriteCard({ article, kind, keyword, onRemove }: FavouriteCardProps) {
  const { id, publishDate } = article
  const dispatch = useDispatch()
  const { showActionSheet } = useActionSheet()

  // The order matters: if the request rejects, neither the toast nor `onRemove` is reached, and
  // the article stays in the list.
  const { submit: remove } = useSubmit(async () => {
    await dispatch(collectArtical(id, 'N'))
    toast.show('已取消')
    onRemove()
  }, '取消失败')

  const offer = () =>
    showActionSheet({
      actions: [{ name: '取消收藏', icon: 'star' }],
      cancelText: '再想想',
      onSelect: () => void remove(),
    })

  return (
    <ArticleCard
      article={article}
      keyword={keyword}
      foot={
        <View style={styles.foot}>
          <Tag text={kind} />
          <Touch aria-label="更多" style={styles.more} onPress={offer}>
            <Text style={styles.date}>
              {publishDate && dayjs(publishDate).format('YYYY年MM月DD日')}
            </Text>
            <Icon name="more" size={18} color={theme.slate} />
          </Touch>
        </View>
      }
    />
  )
}

/**
 * The negative margins of `more` cancel its padding, so the touch area grows by 13 above and below
 * without making the row taller, and the icon still ends at the card's content edge.
 */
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
