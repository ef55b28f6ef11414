import { StyleSheet, Text, View } from 'react-native'
import { Icon } from '@/components/Icon'
import { theme } from '@/components/theme'

/** The stars are only a decoration: they aren't the hotel's rating. */
export const HotelHead = ({ name }: { name: string }) => (
  <View style={styles.head}>
    <Text style={styles.name}>{name}</Text>
    <View aria-hidden style={styles.stars}>
      {[1, 2, 3, 4, 5].map((place) => (
        <Icon key={place} name="starFilled" size={12} color="#F3B143" />
      ))}
    </View>
  </View>
)

const styles = StyleSheet.create({
  head: { flex: 1, minWidth: 0, gap: 4 },
  name: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  stars: { flexDirection: 'row', gap: 2 },
})
