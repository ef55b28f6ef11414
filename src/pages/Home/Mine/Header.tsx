import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { IconButton } from '@/components/IconButton'
import { Notice } from '@/components/Notice'
import { Photo } from '@/components/Photo'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useOwnRecord } from '@/hooks/useOwnRecord'
import { usePageLogin } from '@/hooks/usePageLogin'
import { useProfileCompletion } from '@/hooks/useProfileCompletion'
import { Storage } from '@/platform/storage'
import { getUserInfo } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { maskPhone } from '@/utils/maskPhone'

/** The user's name and picture, with links to her profile and the settings. */
export function Header() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const withLogin = usePageLogin()
  const complete = useProfileCompletion()
  const { top } = useSafeAreaInsets()
  const { headimgurl, userName, cellPhone, lastLoginDate } = useSelector(
    ({ auth }) => auth.userInfo,
  )
  const loading = useOwnRecord(
    'user',
    () => dispatch(getUserInfo(withLogin)).catch(complete),
    '个人信息加载失败',
  )

  useEffect(() => {
    Storage.save('userCellPhone', cellPhone ?? '').catch(() => {})
    Storage.save('lastLoginDate', lastLoginDate ?? '').catch(() => {})
  }, [cellPhone, lastLoginDate])

  return (
    <View style={[styles.header, { paddingTop: top + 20 }]}>
      <View style={styles.frame}>
        <Photo src={headimgurl} icon="user" style={styles.picture} />
      </View>
      <View style={styles.texts}>
        {userName || cellPhone ? (
          <>
            <Text numberOfLines={2} style={styles.name}>
              {userName}
            </Text>
            {!!cellPhone && <Text style={styles.phone}>{maskPhone(cellPhone)}</Text>}
          </>
        ) : (
          <View style={styles.loading}>
            <Notice {...loading} isSmall />
          </View>
        )}
        <View style={styles.link}>
          <TextButton
            hasArrow
            text="完善个人资料"
            onPress={() => navigate('Auth', { screen: 'Personal', params: { back: true } })}
          />
        </View>
      </View>
      <IconButton icon="settings" label="设置" onPress={() => navigate('Setting')} />
    </View>
  )
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: 16,
    paddingBottom: 20,
    paddingHorizontal: 20,
  },
  frame: {
    padding: 3,
    borderRadius: 38,
    backgroundColor: theme.white,
    boxShadow: '0 2px 10px rgba(0, 203, 203, 0.35)',
  },
  picture: { width: 70, height: 70, borderRadius: 35 },
  // As high as with a name and a phone number, so that nothing moves when they arrive.
  texts: { flex: 1, minWidth: 0, minHeight: 82, gap: 2 },
  name: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  phone: { ...theme.text.normal, color: theme.black },
  // Makes up for the padding of the `Notice`.
  loading: { alignItems: 'flex-start', marginLeft: -20 },
  link: { flexDirection: 'row', marginTop: 'auto' },
})
