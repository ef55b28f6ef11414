/*
 * Draws the bar above the home screen with the search field, the scan button and the messages
 * button. Visitors can search, but the two buttons ask them to sign in first. A dot marks unread
 * messages of signed-in users.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { Icon } from '@/components/Icon'
import { IconButton } from '@/components/IconButton'
import { useDialog } from '@/components/Modal/dialog'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { getUnreadCount } from '@/services/user'
import { useDispatch, useSelector } from '@/store'
import { ScanButton } from './ScanButton'

export function Header() {
  const { navigate } = useNavigation()
  const { showConfirm } = useDialog()
  // The header's colour reaches behind the status bar, and the inset keeps its content below: an
  // inset of 47 gives a top padding of 57.
  const { top } = useSafeAreaInsets()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const hasUnread = useUnread(isSignedIn)

  // Undefined for signed-in users, so that `askForLogin ?? action` picks the real action in both
  // buttons.
  const askForLogin = isSignedIn
    ? undefined
    : () =>
        showConfirm({
          type: 'warn',
          title: '提示',
          info: '你还未登录，请先登录',
          cancelText: '随便看看',
          onOk: () => navigate('Auth'),
        })

  return (
    <View style={[styles.header, { paddingTop: top + 10 }]}>
      <Touch role="link" style={styles.search} onPress={() => navigate('HomeSearch')}>
        <Icon name="search" size={18} color={theme.white} />
        <Text style={styles.placeholder}>搜索内容</Text>
      </Touch>
      <ScanButton {...button} askForLogin={askForLogin} />
      <View>
        <IconButton
          icon="message"
          label={hasUnread ? '消息，有未读' : '消息'}
          {...button}
          onPress={askForLogin ?? (() => navigate('RealTime'))}
        />
        {hasUnread && <View style={styles.dot} pointerEvents="none" />}
      </View>
    </View>
  )
}

function useUnread(isSignedIn: boolean) {
  const dispatch = useDispatch()
  // Visitors get 0 without a request.
  const { record: count = 0 } = useRecord('unread', async () =>
    isSignedIn ? dispatch(getUnreadCount()) : 0,
  )
  // Checked again, so that a count which the record still holds from before signing out shows no
  // dot.
  return isSignedIn && count > 0
}

/**
 * `zIndex` keeps the header above the scrolled content, which is rendered later and could
 * otherwise cover the permission notice that `ScanButton` places below the header.
 */
const styles = StyleSheet.create({
  header: {
    zIndex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingBottom: 10,
    paddingHorizontal: 20,
    backgroundColor: theme.primaryColor,
  },
  search: {
    flex: 1,
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: 'rgba(255, 255, 255, 0.2)',
  },
  placeholder: { ...theme.text.normal, color: theme.white },
  button: {
    margin: 0,
    padding: 10,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.35)',
    borderRadius: 8,
  },
  dot: {
    position: 'absolute',
    top: -3,
    right: -3,
    width: 10,
    height: 10,
    borderWidth: 1,
    borderColor: theme.white,
    borderRadius: 5,
    backgroundColor: theme.red,
  },
})

/**
 * Shared by both buttons. It must stay below `styles`, which it reads while the module loads.
 */
const button = { size: 22, color: theme.white, style: styles.button }
