import dayjs from 'dayjs'
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Cell } from '@/components/Cell'
import { Icon } from '@/components/Icon'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useKnownUser } from '@/hooks/useKnownUser'
import { Storage } from '@/platform/storage'
import type { ScreenProps, SettingScreens } from '@/routes/routes'
import { useSelector } from '@/store'
import { maskPhone } from '@/utils/maskPhone'

export function Security({ navigation }: ScreenProps<SettingScreens, 'Security'>) {
  const phone = useSelector(({ auth }) => auth.userInfo.cellPhone)
  const [lastLogin, setLastLogin] = useState('')
  useKnownUser()

  useEffect(() => {
    const now = dayjs().format('YYYY/MM/DD HH:mm')
    Storage.getText('LAST_LOGIN_DATE').then(
      (stored) => setLastLogin(stored || now),
      () => setLastLogin(now),
    )
  }, [])

  return (
    <ScrollView contentContainerStyle={styles.list}>
      <Cell
        title="手机号"
        info={maskPhone(phone) || '--'}
        onPress={() => navigation.navigate('ChangePhoneStep1')}
      />
      <Cell
        title="账户密码"
        info="已设置"
        borderTop
        onPress={() => navigation.navigate('Auth', { screen: 'Forget', params: { reset: true } })}
      />
      <Cell title="最后登录时间" info={lastLogin} borderTop noArrow disabled />
      <Touch role="link" style={styles.cancel} onPress={() => navigation.navigate('CancelAccount')}>
        <View style={styles.texts}>
          <Text style={styles.title}>注销账户</Text>
          <Text style={styles.warning}>注销后无法恢复，请谨慎操作</Text>
        </View>
        <Icon name="forward" size={16} color={theme.grey} />
      </Touch>
    </ScrollView>
  )
}

const styles = StyleSheet.create({
  list: { paddingTop: 16 },
  cancel: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: 8,
    padding: 20,
    backgroundColor: theme.white,
  },
  texts: { flex: 1, gap: 4 },
  title: { ...theme.text.large, color: theme.red },
  warning: { ...theme.text.normal, color: theme.slate },
})
