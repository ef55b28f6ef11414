import { Platform } from 'react-native'
import { useCheckCode } from '@/hooks/useCheckCode'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { isWeChat } from '@/platform/browser'
import { weiXinScan } from '@/platform/weChatBrowser'
import type { ScanSide } from '@/routes/routes'
import type { StartType } from '@/services/exam/types'

/** The apps can scan a code. Of all browsers, only WeChat's can. */
export const canScan = () => Platform.OS !== 'web' || isWeChat()

export const sidesOf = (startType?: StartType) => ({
  examinerScans: startType === 'allScan' || startType === 'examinerScan',
  candidateScans: startType === 'allScan' || startType === 'examineeScan',
})

/** `side`: who scans. The apps open the page `HomeScan`, and the web build opens WeChat's scanner. */
export function useScanCode(side: ScanSide) {
  const { navigate } = useNavigation()
  const checkCode = useCheckCode()

  const { submit, isBusy } = useSubmit(async () => {
    const text = await weiXinScan()
    if (text) await checkCode(text, { side, onNext: scan })
  }, '识别失败')

  function scan() {
    if (Platform.OS === 'web') submit()
    else navigate('HomeScan', { side })
  }
  return { scan, isBusy }
}
