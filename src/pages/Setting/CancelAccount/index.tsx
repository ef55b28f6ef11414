/*
 * Lists the consequences of deleting an account and lets the user go on once she has confirmed
 * that she read them. Nothing is deleted here: the button requests a code and passes the phone
 * number to CancelAccountConfirm, which sends the code along with the deletion.
 */
import { useState } from 'react'
import { Platform, ScrollView, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Picture } from '@/components/Icon/Picture'
import { MessageBar } from '@/components/MessageBar'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useKnownUser } from '@/hooks/useKnownUser'
import { useSubmit } from '@/hooks/useSubmit'
import type { ScreenProps, SettingScreens } from '@/routes/routes'
import { getCancelAccountCode } from '@/services/auth/account'
import { useDispatch, useSelector } from '@/store'
import { pageStyles } from '../pageStyles'

/**
 * Set once when the module loads, as the platform can't change while the app runs.
 */
const PLACE = Platform.OS === 'web' ? 'Pelura平台' : 'PeluraApp'
/**
 * The texts are the React keys, so no two may be equal. The numbers come from the index, so a new
 * entry needs none of its own.
 */
const NOTICE = [
  `注销后，该账号无法在${PLACE}中使用；`,
  '使用所有私有数据，包括但不限于学习记录、会议、学习证书、记录等将被永久删除，请提前备份；',
  '该账号所拥有的课程、课程权益将无法再继续学习；',
  '该账号所拥有的会议、直播、文章、酒店预订等信息将被删除。',
]

/** Explains what the user loses with her account, and sends the code that confirms the deletion. */
export function CancelAccount({ navigation }: ScreenProps<SettingScreens, 'CancelAccount'>) {
  const dispatch = useDispatch()
  const cellPhone = useSelector(({ auth }) => auth.userInfo.cellPhone ?? '')
  const [message, setMessage] = useState('')
  const { isKnown, ...loading } = useKnownUser()

  const { submit, isBusy } = useSubmit(
    async () => {
      // Awaited first, so that a failed request skips the navigation and the user stays here,
      // where MessageBar can show what went wrong.
      await dispatch(getCancelAccountCode())
      navigation.navigate('CancelAccountConfirm', { cellPhone })
    },
    '验证码发送失败',
    setMessage,
  )

  // Has to come after all hooks, since React needs them in the same order on each render. Until
  // the user is known, the title would lack the number.
  if (!isKnown) return <Notice {...loading} />
  return (
    <ScrollView contentContainerStyle={pageStyles.page}>
      <Text style={pageStyles.title}>注销账号：{cellPhone}</Text>
      <View style={{ flexDirection: 'row', alignItems: 'center', gap: 8 }}>
        <Picture name="warning" size={40} />
        <Text style={{ ...theme.text.large, color: theme.warnColor }}>请了解并确认以下信息：</Text>
      </View>
      {NOTICE.map((text, index) => (
        <Text key={text} style={pageStyles.text}>
          {index + 1}.{text}
        </Text>
      ))}
      <MessageBar msg={message} />
      <Button
        type="primary"
        label="我已阅读并知晓注销须知"
        loading={isBusy}
        disabled={isBusy}
        style={pageStyles.button}
        onPress={submit}
      />
    </ScrollView>
  )
}
