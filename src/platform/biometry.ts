import {
  AuthenticationType,
  authenticateAsync,
  isEnrolledAsync,
  supportedAuthenticationTypesAsync,
} from 'expo-local-authentication'

/** Returns the name of what the device recognises, a fingerprint or a face. Empty if none is set up. */
export async function getBiometryName(): Promise<string> {
  const [isEnrolled, types] = await Promise.all([
    isEnrolledAsync(),
    supportedAuthenticationTypesAsync(),
  ])
  if (!isEnrolled) return ''
  if (types.includes(AuthenticationType.FINGERPRINT)) return '指纹'
  return types.includes(AuthenticationType.FACIAL_RECOGNITION) ? '面部识别' : ''
}

/** "fallback" means that the user prefers to type her password. */
export async function askBiometry(): Promise<'passed' | 'fallback' | 'failed'> {
  const answer = await authenticateAsync({
    promptMessage: 'Pelura登录',
    promptDescription: '请验证已有的手机指纹',
    cancelLabel: '取消',
    fallbackLabel: '输入密码',
    // Colleagues who borrow the phone may know its passcode.
    disableDeviceFallback: true,
  })
  if (answer.success) return 'passed'
  return answer.error === 'user_fallback' ? 'fallback' : 'failed'
}
