import type { ReactNode } from 'react'
import { StyleSheet, Text, View, type ViewProps } from 'react-native'
import { Card } from './Card'
import type { IconName } from './Icon/icons'
import { Photo } from './Photo'
import { Touch } from './Touch'
import { theme } from './theme'

type ListCardProps = ViewProps & {
  title?: ReactNode
  titleLines?: number
  /** Shown at the end of the title's line, for example a tag or a price. */
  aside?: ReactNode
  /** A picture beside the texts. The icon is shown if there is no picture. */
  photo?: { src?: string; icon: IconName }
  /** Puts the picture after the texts, and makes it smaller. */
  hasPhotoLast?: boolean
  /** `head` and `foot` are shown above and below everything else. */
  head?: ReactNode
  foot?: ReactNode
  onPress?: () => void
}

/**
 * A record in a list. A press opens it:
 *
 *     <ListCard title={name} aside={<Tag type="success" text="已完成" />} onPress={open}>
 *       <InfoRow isSmall label="时间" value={planTime} />
 *     </ListCard>
 */
export function ListCard({
  title,
  titleLines = 1,
  aside,
  photo,
  hasPhotoLast,
  head,
  foot,
  onPress,
  style,
  children,
  ...props
}: ListCardProps) {
  const card = (
    <Card {...props} style={[styles.card, !onPress && styles.place, style]}>
      {head}
      <View style={[styles.content, hasPhotoLast && styles.reversed]}>
        {photo && <Photo {...photo} style={[styles.photo, hasPhotoLast && styles.smallPhoto]} />}
        <View style={styles.texts}>
          {(title || aside) && (
            <View style={styles.head}>
              <Text numberOfLines={titleLines} style={styles.title}>
                {title}
              </Text>
              {aside}
            </View>
          )}
          {children}
        </View>
      </View>
      {foot}
    </Card>
  )
  return onPress ? (
    <Touch role="link" style={styles.place} onPress={onPress}>
      {card}
    </Touch>
  ) : (
    card
  )
}

const styles = StyleSheet.create({
  place: { marginTop: 10, marginHorizontal: 20 },
  card: { gap: 10, paddingHorizontal: 12, paddingVertical: 12 },
  content: { flexDirection: 'row', gap: 10 },
  reversed: { flexDirection: 'row-reverse' },
  // Shrinks on small phones, where the texts need the space.
  photo: {
    alignSelf: 'flex-start',
    width: '37%',
    maxWidth: 120,
    aspectRatio: 16 / 9,
    borderRadius: 8,
  },
  smallPhoto: { maxWidth: 100 },
  texts: { flex: 1, minWidth: 0, gap: 4 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: {
    ...theme.text.normal,
    flex: 1,
    minWidth: 0,
    color: theme.black,
    fontWeight: 'bold',
  },
})
