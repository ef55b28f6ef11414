import { LinearGradient } from 'expo-linear-gradient'
import { useRef, useState } from 'react'
import { StyleSheet, Text, TextInput, View } from 'react-native'
import { isExpiredLogin } from '@/api/failure'
import { Button } from '@/components/Button'
import { useDialog } from '@/components/Modal/dialog'
import { ScrollPage } from '@/components/ScrollPage'
import { theme } from '@/components/theme'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { checkInvestCode } from '@/services/vip'
import { useDispatch } from '@/store'
import { Rules } from './Rules'

/** With an invitation code, the user gets the membership for a limited time. */
export function InvestCode() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { showAlert } = useDialog()
  const [investCode, setInvestCode] = useState('')
  /** Whether the code has to be sent again after the next sign-in, because the login had expired. */
  const isWaiting = useRef(false)

  const { submit, isBusy } = useSubmit(async () => {
    if (!investCode) throw { msg: '请输入您的邀请码' }
    isWaiting.current = false
    await dispatch(checkInvestCode({ investCode })).catch((failure) => {
      isWaiting.current = isExpiredLogin(failure)
      throw failure
    })
    showAlert({
      type: 'ok',
      title: '成功',
      info: '您已成功领取会员，快去体验吧！',
      onOk: () => navigate('Home', { screen: 'Lesson' }, { pop: true }),
    })
  }, '邀请码提交失败')

  useLoginChanges({
    onSignIn() {
      if (isWaiting.current) submit()
    },
    onSignOut() {
      isWaiting.current = false
      setInvestCode('')
    },
  })

  return (
    <LinearGradient colors={['#FABD7C', '#F93A33']} style={styles.page}>
      <ScrollPage contentContainerStyle={styles.content}>
        <View style={styles.frame}>
          <View style={styles.card}>
            <Text role="heading" style={styles.title}>
              Pelura会员 限时体验
            </Text>
            <Text style={styles.hint}>
              输入 <Text style={styles.marked}>邀请码</Text> 体验Pelura会员
            </Text>
            <Rules />
            <TextInput
              aria-label="邀请码"
              placeholder="点击输入邀请码"
              placeholderTextColor="#C05B5B"
              autoCapitalize="none"
              autoCorrect={false}
              readOnly={isBusy}
              value={investCode}
              onChangeText={setInvestCode}
              onSubmitEditing={() => void submit()}
              style={styles.input}
            />
            <Button
              label="立即领取"
              loading={isBusy}
              disabled={isBusy}
              borderRadius={22}
              style={styles.button}
              labelStyle={styles.buttonLabel}
              onPress={submit}
            />
          </View>
        </View>
      </ScrollPage>
    </LinearGradient>
  )
}

const RED = '#A81313'

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { padding: 20 },
  frame: {
    padding: 10,
    borderWidth: 2,
    borderStyle: 'dashed',
    borderColor: 'rgba(255, 255, 255, 0.8)',
    borderRadius: 18,
  },
  card: { gap: 16, padding: 20, borderRadius: 12, backgroundColor: theme.white },
  title: { ...theme.text.title, color: RED, fontWeight: 'bold', textAlign: 'center' },
  hint: { ...theme.text.normal, color: theme.black, textAlign: 'center' },
  marked: { color: '#E77240', fontWeight: 'bold' },
  input: {
    ...theme.input,
    minHeight: 48,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: RED,
    borderRadius: 24,
    color: RED,
    textAlign: 'center',
  },
  button: { borderWidth: 0, backgroundColor: '#E0331F' },
  buttonLabel: { color: theme.white, fontWeight: 'bold' },
})
