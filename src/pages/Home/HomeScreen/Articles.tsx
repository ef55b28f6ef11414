/*
 * Shows science articles on the home screen as a strip of cards. `Articles` passes the record it
 * receives on to `Section`, whose child function turns the articles into cards. A press on a card
 * opens that article by its id.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { IconLine } from '@/components/IconLine'
import { Photo } from '@/components/Photo'
import { Section, type SectionList, Strip } from '@/components/Section'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { ScienceListItem } from '@/services/science'

export function Articles(list: SectionList<ScienceListItem>) {
  const { navigate } = useNavigation()
  return (
    <Section title="健康科普" onMore={() => navigate('Coupe')} list={list}>
      {(articles) => (
        <Strip>
          {articles.map((article) => (
            <ArticleCard key={article.id} {...article} />
          ))}
        </Strip>
      )}
    </Section>
  )
}

function ArticleCard({ id, headImg, title, subtitle, publishDate }: ScienceListItem) {
  const { navigate } = useNavigation()
  // A missing date is passed on as it is, because `dayjs(undefined)` would give the current day.
  // Month and day get two digits, as in 03月05日.
  const day = publishDate && dayjs(publishDate).format('YYYY年MM月DD日')
  return (
    <Touch role="link" onPress={() => navigate('DynamicDetail', { id })}>
      <Card style={styles.card}>
        <Photo src={headImg} icon="file" style={styles.picture} />
        <View style={styles.texts}>
          <Text numberOfLines={2} style={styles.title}>
            {title}
          </Text>
          <Text numberOfLines={1} style={styles.subtitle}>
            {subtitle}
          </Text>
          <IconLine icon="clock" text={day} />
        </View>
      </Card>
    </Touch>
  )
}

/**
 * The texts get what the picture leaves: 280 - 2 * 10 - 100 - 10 = 150. Without `minWidth: 0`, a
 * long word could push them out of the card on the web.
 */
const styles = StyleSheet.create({
  card: { width: 280, flexDirection: 'row', gap: 10, paddingHorizontal: 10, paddingVertical: 10 },
  picture: { width: 100, height: 80, borderRadius: 8 },
  texts: { flex: 1, minWidth: 0, justifyContent: 'space-between' },
  title: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  subtitle: { ...theme.text.small, color: theme.slate },
})
