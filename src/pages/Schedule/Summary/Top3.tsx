/*
 * Draws a podium from the first three rows, which must already be in the order of their hours.
 * `PLACES` sets the order on the screen, while its `place` picks the row and is printed on the
 * badge.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import type { HoursRank } from '@/services/schedule/statistics'

/** From left to right: the second, the first and the third. */
const PLACES = [
  { place: 2, size: 60, color: '#9FB4C9' },
  { place: 1, size: 80, color: '#F5B53D' },
  { place: 3, size: 60, color: '#D79A6B' },
]

/** The three nurses with the most hours. If there are fewer nurses, the other places stay empty. */
export const Top3 = ({ rows }: { rows: HoursRank[] }) => (
  <Card style={styles.card}>
    {PLACES.map(({ place, size, color }) => {
      // Places count from 1 and rows from 0. With two rows, place 3 reads `rows[2]`, which is
      // undefined: the empty object then leaves the name blank and the hours at 0, instead of the
      // destructuring throwing.
      const { headimgurl, userName, manHour = 0 } = rows[place - 1] ?? {}
      return (
        <View key={place} style={styles.person}>
          <Text style={[styles.badge, { backgroundColor: color }]}>{place}</Text>
          <Photo
            src={headimgurl}
            icon="user"
            style={{ width: size, height: size, borderRadius: size / 2 }}
          />
          <Text style={styles.name}>{userName}</Text>
          <Text style={styles.hours}>{manHour}h</Text>
        </View>
      )
    })}
  </Card>
)

/**
 * `flex-end` lines the three up at the bottom, so the larger photo in the middle stands out at the
 * top. The badge's negative margin pulls the photo up under it, and `zIndex` keeps the badge in
 * front although the photo is drawn later.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-around',
    margin: 10,
  },
  person: { alignItems: 'center', gap: 4 },
  badge: {
    ...theme.text.small,
    width: 24,
    marginBottom: -14,
    paddingVertical: 3,
    borderRadius: 12,
    color: theme.white,
    fontWeight: 'bold',
    textAlign: 'center',
    zIndex: 1,
  },
  name: { ...theme.text.normal, color: '#555D6C', fontWeight: 'bold' },
  hours: { ...theme.text.normal, color: theme.primaryColor, fontWeight: 'bold' },
})
