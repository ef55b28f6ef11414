import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication'

/** What the device knows its user by, as she calls it; an empty text when it knows her by nothing. */
export async function getBiometryName(): Promise<string> {
  const [isEnrolled, types] = await Promise.all([
    isEnrolledAsync(),
    supportedAuthenticationTypesAsync(),
  ])
  if (!isEnrolled) return ''
  if (types.includes(AuthenticationType.FINGERPRINT)) return '指纹'
  return types.includes(AuthenticationType.FACIAL_RECOGNITION) ? '面部识别' : ''
}

/** Asks for her finger or her face. "fallback": she would rather type. */
export async function askBiometry(): Promise<'passed' | 'fallback' | 'failed'> {
  const answer = await authenticateAsync({
    promptMessage: 'Pelura登录',
    promptDescription: '请验证已有的手机指纹',
    cancelLabel: '取消',
    fallbackLabel: '输入密码',
    // The code of the phone is known to whoever may borrow it.
    disableDeviceFallback: true,
  })
  if (answer.success) return 'passed'
  return answer.error === 'user_fallback' ? 'fallback' : 'failed'
}
