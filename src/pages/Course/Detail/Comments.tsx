import { Keyboard, Platform, StyleSheet, Text, TextInput, View } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { IconButton } from '@/components/IconButton'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import type { CourseComment } from '@/services/course/types'
import type { Comments } from './useComments'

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

export function CommentInput({ comments }: { comments: Comments }) {
  const { text, type, isBusy, send } = comments

  async function sendAndRead() {
    // On a phone the keyboard covers what she has just said.
    if ((await send()) && Platform.OS !== 'web') Keyboard.dismiss()
  }
  return (
    <BottomBar>
      <View style={styles.field}>
        <TextInput
          aria-label="评论"
          placeholder="说点什么..."
          placeholderTextColor={theme.hint}
          returnKeyType="send"
          submitBehavior="submit"
          editable={!isBusy}
          value={text}
          onChangeText={type}
          onSubmitEditing={sendAndRead}
          style={styles.input}
        />
        <IconButton
          icon="send"
          label="发送"
          size={20}
          color={text ? theme.primaryColor : theme.grey}
          disabled={!text || isBusy}
          onPress={sendAndRead}
        />
      </View>
    </BottomBar>
  )
}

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
  field: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: '#F1F4F9',
  },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingVertical: 0,
    color: theme.black,
    // iPhones zoom into a field with smaller text.
    fontSize: 16,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
})
