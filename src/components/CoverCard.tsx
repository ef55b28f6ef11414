import { StyleSheet, Text, View } from 'react-native'
import type { PeriodicalItem } from '@/services/contribute'
import { Card } from './Card'
import { openOutside } from './openOutside'
import { Photo } from './Photo'
import { Touch } from './Touch'
import { theme } from './theme'

type CoverCardProps = { coverUrl?: string; title: string; text?: string; onPress: () => void }

/** The cover of a journal or a book. Three of them fit in a row. */
export const CoverCard = ({ coverUrl, title, text, onPress }: CoverCardProps) => (
  <Touch role="link" onPress={onPress} style={styles.place}>
    <Card style={styles.card}>
      <Photo src={coverUrl} icon="book" style={styles.cover} />
      <View style={styles.texts}>
        <Text numberOfLines={text === undefined ? 3 : 2} style={styles.title}>
          {title}
        </Text>
        {text !== undefined && (
          <Text numberOfLines={1} style={styles.text}>
            {text}
          </Text>
        )}
      </View>
    </Card>
  </Touch>
)

/** Opens the journal's own site. WeChat's mini programs can't do that, and show `refusal` instead. */
export const JournalCard = ({
  coverUrl,
  title,
  skipUrl,
  refusal,
}: PeriodicalItem & { refusal: string }) => (
  <CoverCard
    coverUrl={coverUrl}
    title={title}
    text={skipUrl ?? ''}
    onPress={() => openOutside(skipUrl, refusal)}
  />
)

const styles = StyleSheet.create({
  place: { width: '33.33%', padding: 5 },
  card: { paddingHorizontal: 0, paddingVertical: 0, overflow: 'hidden' },
  cover: { width: '100%', aspectRatio: 1 / 1.35 },
  // Room for three lines, so that all cards in a row have the same height.
  texts: { minHeight: 70, justifyContent: 'space-between', padding: 8 },
  title: { ...theme.text.small, color: theme.black },
  text: { ...theme.text.small, color: theme.slate },
})
