import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { failureText } from '@/api/failure'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { useCheckCode } from '@/hooks/useCheckCode'
import { useNavigation } from '@/hooks/useNavigation'
import type { ScanSide } from '@/routes/routes'
import { readPicture } from './readPicture'

/** After a lapsed login, until a code that is still in view asks for the login again. */
const PAUSE = 3000

/**
 * Takes one exam code at a time, from the camera or from a picture: the next one counts once the
 * user has read what became of this one.
 */
export function useExamCodes(side?: ScanSide) {
  const { goBack, isFocused } = useNavigation()
  const { showAlert } = useDialog()
  const checkCode = useCheckCode()
  const isTaken = useRef(false)
  const release = useCallback(() => {
    isTaken.current = false
  }, [])
  useFocusEffect(release)

  async function take(text: string) {
    if (!text || isTaken.current) return
    isTaken.current = true
    try {
      await checkCode(text, { side, onNext: release, onCancel: goBack, onRead: release })
    } catch (failure) {
      const info = failureText(failure, '识别失败，请重新扫码')
      if (!info) setTimeout(release, PAUSE)
      else if (isFocused())
        showAlert({ key: 'exam-code', type: 'warn', title: '提示', info, onOk: release })
    }
  }

  async function takePicture() {
    if (isTaken.current) return toast.show('正在识别其他二维码，请稍后再试')
    isTaken.current = true
    const text = await readPicture()
    release()
    if (text) take(text)
  }

  return { take, takePicture }
}
