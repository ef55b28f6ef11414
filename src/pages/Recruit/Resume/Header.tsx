/*
 * Shows who the resume belongs to, with a photo and a button to edit these details. The data comes
 * from the signed-in user in the store, so the header takes no props and doesn't wait for the
 * resume request. The button leads to the account's own form in the `Auth` navigator, not to the
 * forms of the resume sections.
 */
import dayjs from 'dayjs'
import { StyleSheet, Text, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSelector } from '@/store'

/** The user's name, education and age. They belong to her account, not to the resume. */
export function Header() {
  const { navigate } = useNavigation()
  const { userName, educationLabel, education, age, headimgurl } = useSelector(
    ({ auth }) => auth.userInfo,
  )
  // `age` is used as a date, and dayjs counts the full years since then: 2000-06-15 gives 23 on
  // 2024-06-14 and 24 a day later. Without a date the result is 0, which is left out below, as is
  // a date in the future.
  const years = age ? dayjs().diff(age, 'year') : 0

  return (
    <View style={styles.header}>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Text numberOfLines={1} style={styles.name}>
            {userName || '--'}
          </Text>
          <IconButton
            icon="edit"
            label="修改个人信息"
            size={18}
            color={theme.primaryColor}
            onPress={() =>
              navigate('Auth', { screen: 'Personal', params: { back: true, type: 'R' } })
            }
          />
        </View>
        <Text style={styles.text}>
          {[educationLabel || education, years > 0 && `${years}岁`].filter(Boolean).join('  ')}
        </Text>
      </View>
      <Photo src={headimgurl} icon="user" style={styles.picture} />
    </View>
  )
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 16, padding: 20 },
  texts: { flex: 1, minWidth: 0, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  name: { ...theme.text.title, flexShrink: 1, color: theme.black, fontWeight: 'bold' },
  // Keeps its height, so that the button above doesn't move when the text arrives late.
  text: {
    ...theme.text.normal,
    minHeight: theme.text.normal.lineHeight,
    color: theme.slate,
  },
  picture: { width: 60, height: 60, borderRadius: 30 },
})
