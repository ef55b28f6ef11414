import { useEffect } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { failureText } from '@/api/failure'
import { Button } from '@/components/Button'
import { Icon } from '@/components/Icon'
import { Image } from '@/components/Image'
import { dialogs } from '@/components/Modal/dialog'
import { ThinkingDots } from '@/components/ThinkingDots'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { isWeChat } from '@/platform/browser'
import { openRoutes, startOver } from '@/routes/rootNavigation'
import type { ScreenProps, WXAuthScreens } from '@/routes/routes'
import { takeNextRoutes, weChatCode } from '@/routes/weChatVisit'
import { giveUpSignIn, loginAndRegisterByWXCode } from '@/services/auth/signIn'
import { useDispatch } from '@/store'

/** Signs her in as the user for whom WeChat vouches, and leads back to where she was. */
export function Grant({ route }: ScreenProps<WXAuthScreens, 'Grant'>) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { time } = route.params

  async function leave(hasWorked: boolean) {
    const routes = await takeNextRoutes(Number(time), hasWorked)
    if (routes) openRoutes(routes)
  }

  const signIn = useStableCallback(async () => {
    if (!isWeChat()) return warn('非微信环境，不可进行微信登录', () => startOver('Home'))
    const code = weChatCode(time)
    if (!code) return
    try {
      await dispatch(loginAndRegisterByWXCode(code))
    } catch (reason) {
      const text = failureText(reason, '微信登录失败')
      return text && warn(text, () => leave(false))
    }
    leave(true)
  })

  useEffect(() => {
    signIn()
    return giveUpSignIn
  }, [signIn])

  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <Text style={styles.text}>正在登录</Text>
        <Button type="primary" size="mini" label="取消" onPress={goBack} />
      </View>
      <View style={styles.row}>
        <Image source={require('@/assets/icon.png')} style={styles.picture} />
        <ThinkingDots />
        <View style={[styles.picture, styles.weChat]}>
          <Icon name="chats" size={36} color={theme.white} />
        </View>
      </View>
    </View>
  )
}

const warn = (info: string, onOk: () => void) =>
  dialogs.showAlert({ type: 'warn', title: '提示', info, onOk })

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { ...theme.text.large, color: theme.black },
  picture: { width: 60, height: 60, borderRadius: 12 },
  weChat: { alignItems: 'center', justifyContent: 'center', backgroundColor: '#07C160' },
})
