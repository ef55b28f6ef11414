import { StyleSheet, View } from 'react-native'
import { agreeToSignOut } from '@/components/agreeToSignOut'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Cell } from '@/components/Cell'
import { config } from '@/config'
import { useSubmit } from '@/hooks/useSubmit'
import { startOver } from '@/routes/rootNavigation'
import type { ScreenProps, SettingScreens } from '@/routes/routes'
import { logout } from '@/services/auth'
import { clearToken } from '@/services/auth/account'
import { useDispatch } from '@/store'
import { withTimeout } from '@/utils/withTimeout'

export function MainPage({ navigation }: ScreenProps<SettingScreens, 'MainPage'>) {
  const dispatch = useDispatch()

  const { submit, isBusy } = useSubmit(async () => {
    // The device signs out even if the server can't be reached: the user may give it to a colleague now.
    await withTimeout<unknown>(dispatch(clearToken()), undefined)
    await dispatch(logout())
    startOver('Auth')
  }, '退出登录失败')

  async function signOut() {
    if (await agreeToSignOut()) submit()
  }

  return (
    <>
      <View style={styles.list}>
        <Cell
          title="个人资料"
          onPress={() =>
            navigation.navigate('Auth', { screen: 'Personal', params: { back: true } })
          }
        />
        <Cell title="账户安全" borderTop onPress={() => navigation.navigate('Security')} />
        <Cell title="联系我们" marginTop={8} onPress={() => navigation.navigate('Contact')} />
        <Cell
          title="关于"
          info={`版本号${config.version}`}
          borderTop
          onPress={() => navigation.navigate('About')}
        />
      </View>
      <BottomBar>
        <Button
          label="退出登录"
          loading={isBusy}
          disabled={isBusy}
          style={styles.button}
          onPress={signOut}
        />
      </BottomBar>
    </>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1, paddingTop: 16 },
  button: { flex: 1 },
})
