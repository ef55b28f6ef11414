/*
 * Shows the nurse's photo, name and certification tag in one line, with a link to her application
 * form. All of it is read from the profile in the store, and nothing is requested here. The link
 * opens the form with the type update and modify set.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Photo } from '@/components/Photo'
import { Tag } from '@/components/Tag'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSelector } from '@/store'

export function Person() {
  const { navigate } = useNavigation()
  const { headimgurl, userName, nurseVerifyStatus } = useSelector(({ plus }) => plus.info)
  // Only 'Y' counts as certified; another value, or none while the profile is missing, reads 未认证.
  const isCertified = nurseVerifyStatus === 'Y'
  return (
    <View style={styles.line}>
      <Photo src={headimgurl} icon="user" style={styles.photo} />
      <Text numberOfLines={1} style={styles.name}>
        {userName}
      </Text>
      <Tag
        isWhole
        text={isCertified ? '已认证' : '未认证'}
        color={isCertified ? theme.primaryColor : theme.slate}
        backgroundColor={theme.white}
      />
      <View style={styles.space} />
      <TextButton
        text="认证信息"
        style={styles.link}
        onPress={() =>
          navigate('Plus', { screen: 'ApplyForm', params: { type: 'update', modify: true } })
        }
      />
    </View>
  )
}

/**
 * The radius of 28 is half of the photo's size, which makes it round. A long name shrinks and is
 * cut off, while the empty space element pushes the link to the right edge.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  photo: { width: 56, height: 56, borderWidth: 2, borderColor: theme.white, borderRadius: 28 },
  name: { ...theme.text.title, flexShrink: 1, color: theme.white, fontWeight: 'bold' },
  space: { flex: 1 },
  link: { ...theme.text.normal, color: theme.white },
})
