import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { failureText } from '@/api/failure'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { useCheckCode } from '@/hooks/useCheckCode'
import { useNavigation } from '@/hooks/useNavigation'
import type { ScanSide } from '@/routes/routes'
import { readPicture } from './readPicture'

/**
 * How long codes are ignored after an expired login. The code may still be in view, and each check opens
 * the login prompt.
 */
const PAUSE = 3000

/**
 * Checks exam codes from the camera or from a picture, one at a time. Further codes are ignored until the
 * user has closed the result.
 */
export function useExamCodes(side?: ScanSide) {
  const { goBack, isFocused } = useNavigation()
  const { showAlert } = useDialog()
  const checkCode = useCheckCode()
  const isChecking = useRef(false)
  const release = useCallback(() => {
    isChecking.current = false
  }, [])
  useFocusEffect(release)

  async function handleCode(text: string) {
    if (!text || isChecking.current) return
    isChecking.current = true
    try {
      await checkCode(text, { side, onNext: release, onCancel: goBack, onRetakeGranted: release })
    } catch (failure) {
      const info = failureText(failure, '识别失败，请重新扫码')
      if (!info) setTimeout(release, PAUSE)
      else if (isFocused())
        showAlert({ key: 'exam-code', type: 'warn', title: '提示', info, onOk: release })
    }
  }

  async function scanPicture() {
    if (isChecking.current) return toast.show('正在识别其他二维码，请稍后再试')
    isChecking.current = true
    const text = await readPicture()
    release()
    if (text) handleCode(text)
  }

  return { handleCode, scanPicture }
}
