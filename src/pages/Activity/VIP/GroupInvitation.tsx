import { StyleSheet, Text, View } from 'react-native'
import { theme } from '@/components/theme'
import { type Members, UserGroup } from './UserGroup'

const SIZE = 3

export const GroupInvitation = ({ members }: { members: Members }) => {
  const missing = SIZE - members.length
  return (
    <View style={styles.invitation}>
      <UserGroup members={members} />
      {missing > 0 && (
        <Text style={styles.text}>
          还差<Text style={styles.count}>{missing}</Text>人，赶快邀请好友来拼单吧！
        </Text>
      )}
      <Text style={styles.text}>分享至</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  invitation: { gap: 12, alignItems: 'center', paddingBottom: 12 },
  text: { ...theme.text.normal, color: theme.black },
  count: { color: theme.red, fontWeight: 'bold' },
})
