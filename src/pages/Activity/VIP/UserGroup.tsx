import { StyleSheet, View } from 'react-native'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import { config } from '@/config'
import type { VipGroup } from '@/services/activity'

export type Members = NonNullable<VipGroup['grouponJoinList']>

const SEATS = [0, 1, 2]

/** The three places of a group, with the photos of its members. */
export const UserGroup = ({ members }: { members: Members }) => (
  <View style={styles.row}>
    {SEATS.map((seat) => {
      const member = members[seat]
      return (
        <Photo
          key={seat}
          src={member && (member.headimgurl || config.defaultAvatarUrl)}
          icon="plus"
          style={[styles.seat, !member && styles.free]}
        />
      )
    })}
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  seat: { width: 56, height: 56, borderRadius: 28 },
  free: { borderWidth: 1, borderStyle: 'dashed', borderColor: theme.grey },
})
