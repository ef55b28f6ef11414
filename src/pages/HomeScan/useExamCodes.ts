import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef } from 'react'
import { failureText } from '@/api/failure'
import type { DialogOptions } from '@/components/Modal/AlertModal'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { checkAdminCode, checkUserCode } from '@/services/exam'
import { useDispatch } from '@/store'
import { readPicture } from './readPicture'

const UNREADABLE = '识别失败，请重新扫码'
/** After a lapsed login, until a code that is still in view asks for the login again. */
const PAUSE = 3000

/**
 * Takes one exam code at a time, from the camera or from a picture: the next one counts once the
 * user has read what became of this one.
 */
export function useExamCodes() {
  const dispatch = useDispatch()
  const navigation = useNavigation()
  const { showAlert } = useDialog()
  const isTaken = useRef(false)
  const release = useCallback(() => {
    isTaken.current = false
  }, [])
  useFocusEffect(release)

  /** Unless she has left the scanner meanwhile. */
  const tell = (options: DialogOptions) => {
    if (navigation.isFocused()) showAlert({ key: 'exam-code', title: '提示', ...options })
  }
  const warn = (info: string) => tell({ type: 'warn', info, onOk: release })

  /** The text of a code is such as "A,12,xyz": who shows it, the paper, whom it stands for, her name. */
  async function check(text: string) {
    const [kind, paperId, code, name = ''] = text.split(',')
    if (text === 'NULL') return warn(UNREADABLE)
    if (!kind || !paperId || !code) return warn('二维码有误')

    // A candidate has scanned the examiner.
    if (kind === 'A') {
      await dispatch(checkAdminCode(code))
      return tell({
        type: 'ok',
        title: '成功',
        info: '扫码成功，祝你考试顺利！',
        okText: '开始考试',
        onOk: () => navigation.navigate('Exam', { screen: 'ExamDetail', params: { id: paperId } }),
      })
    }
    // The examiner has scanned a candidate.
    if (kind === 'U') {
      await dispatch(checkUserCode(paperId, code))
      return tell({
        info: `【${name}】二维码验证成功，可以开始考试`,
        showCancel: true,
        cancelText: '返回',
        onCancel: navigation.goBack,
        okText: '继续扫码',
        onOk: release,
      })
    }
    warn('识别失败，非二维码或二维码有误')
  }

  async function take(text: string) {
    if (!text || isTaken.current) return
    isTaken.current = true
    try {
      await check(text)
    } catch (failure) {
      const info = failureText(failure, UNREADABLE)
      if (info) warn(info)
      else setTimeout(release, PAUSE)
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
