import { StyleSheet, Text, View } from 'react-native'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import type { CourseComment } from '@/services/course/types'

export const CommentRow = ({ comment }: { comment: CourseComment }) => (
  <View style={styles.comment}>
    <View style={styles.head}>
      <Photo src={comment.headimgurl} icon="user" style={styles.avatar} />
      <Text numberOfLines={1} style={styles.name}>
        {comment.userName}
      </Text>
      <Text style={styles.date}>{comment.fillDate}</Text>
    </View>
    <Text style={styles.text}>{comment.content}</Text>
  </View>
)

const styles = StyleSheet.create({
  comment: {
    gap: 8,
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
    borderBottomColor: theme.line,
    backgroundColor: theme.white,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  avatar: { width: 32, height: 32, borderRadius: 16 },
  name: { ...theme.text.normal, flex: 1, minWidth: 0, color: theme.black, fontWeight: 'bold' },
  date: { ...theme.text.small, color: theme.slate },
  text: { ...theme.text.normal, color: theme.black },
})
