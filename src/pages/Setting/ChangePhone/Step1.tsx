/*
 * Starts the change of a phone number by showing the current one in masked form. The button only
 * navigates, and the next step reads the old number from the store itself, so no parameter is
 * passed.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Notice } from '@/components/Notice'
import { useKnownUser } from '@/hooks/useKnownUser'
import type { ScreenProps, SettingScreens } from '@/routes/routes'
import { useSelector } from '@/store'
import { maskPhone } from '@/utils/maskPhone'
import { pageStyles } from '../pageStyles'

/** Shows the current phone number. */
export function ChangePhoneStep1({ navigation }: ScreenProps<SettingScreens, 'ChangePhoneStep1'>) {
  const phone = useSelector(({ auth }) => auth.userInfo.cellPhone)
  const { isKnown, ...loading } = useKnownUser()

  // Waits for the user data, so that the number isn't missing from the page. It stands below the
  // hooks, which must run on each render.
  if (!isKnown) return <Notice {...loading} />
  return (
    <View style={[pageStyles.page, styles.page]}>
      <Text style={pageStyles.text}>当前手机号（可用于登录）</Text>
      <Text style={pageStyles.title}>{maskPhone(phone)}</Text>
      <Button
        type="primary"
        label="修改手机号"
        style={pageStyles.button}
        onPress={() => navigation.navigate('ChangePhoneStep2')}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { alignItems: 'center' } })
