import type { DialogOptions } from '@/components/Modal/AlertModal'
import { useDialog } from '@/components/Modal/dialog'
import type { ScanSide } from '@/routes/routes'
import {
  checkAdminCode,
  checkUserCode,
  deletePaper,
  getUserPaperAnswerInfo,
} from '@/services/exam/examiner'
import { useDispatch } from '@/store'
import { useNavigation } from './useNavigation'

type Scan = {
  /** Whether an examiner or a candidate scans, if that is known. */
  side?: ScanSide
  /** The examiner has admitted a candidate, and wants to scan the next one. */
  onNext: () => void
  onCancel?: () => void
  /** The examiner has let a candidate repeat the exam, and has closed the dialog that confirms it. */
  onRetakeGranted?: () => void
}

/**
 * Checks a QR code that admits a candidate to an exam, and shows the result. Either the examiner scans the
 * candidate's code, or the candidate scans the examiner's. The promise rejects, with a message for the
 * user, if the code is invalid or the server refuses it.
 */
export function useCheckCode() {
  const dispatch = useDispatch()
  const navigation = useNavigation()
  const { showAlert, ask } = useDialog()

  const showResult = (options: DialogOptions) => {
    if (navigation.isFocused()) showAlert({ key: 'exam-code', title: '提示', ...options })
  }

  /** Deletes the paper that the candidate has handed in, and admits her again. */
  async function grantRetake(paperId: string, userId: string) {
    const { answerId } = (await dispatch(getUserPaperAnswerInfo({ paperId, userId }))) ?? {}
    if (!answerId) throw { msg: '没有找到该考生的答卷' }
    await dispatch(deletePaper({ id: answerId, paperId }))
    await dispatch(checkUserCode(paperId, userId))
  }

  /**
   * A candidate's code is such as "U,12,7,陈静": its kind, the paper, the candidate's id and her name. The
   * examiner's is such as "A,12,xyz", with a secret that only the server can check.
   */
  return async function checkCode(text: string, { side, onNext, onCancel, onRetakeGranted }: Scan) {
    const [kind, paperId, code, name = ''] = text.split(',')
    if (text === 'NULL') throw { msg: '识别失败，请重新扫码' }
    if (!kind || !paperId || !code) throw { msg: '二维码有误' }
    const isOfCandidate = kind === 'U' || kind === 'R'
    if (isOfCandidate && side === 'candidate') throw { msg: '考生不能扫考生码' }

    // A candidate has scanned the examiner's code.
    if (kind === 'A') {
      if (side === 'examiner') throw { msg: '考官不能扫考官码' }
      await dispatch(checkAdminCode(code))
      const params = { screen: 'ExamDetail', params: { id: paperId } } as const
      return showResult({
        type: 'ok',
        title: '成功',
        info: '扫码成功，祝你考试顺利！',
        okText: '开始考试',
        // `pop` closes the scanner. Otherwise it would stay open below the paper.
        onOk: () => navigation.navigate('Exam', params, { pop: true }),
      })
    }
    // The examiner has scanned a candidate's code.
    if (kind === 'U') {
      await dispatch(checkUserCode(paperId, code))
      return showResult({
        info: `【${name}】二维码验证成功，可以开始考试`,
        showCancel: true,
        cancelText: '返回',
        onCancel,
        okText: '继续扫码',
        onOk: onNext,
      })
    }
    // The examiner has scanned the code of a candidate who asks for another attempt.
    if (kind === 'R' && side === 'examiner') {
      const info = `考生:【${name}】，是否允许重新考试`
      const texts = { title: '提示', cancelText: '返回', okText: '允许重考' }
      if (!(await ask({ key: 'exam-retake', info, ...texts }))) return onCancel?.()
      await grantRetake(paperId, code)
      return showResult({
        info: `【${name}】二维码验证成功，可以重新考试了`,
        showCancel: true,
        cancelText: '关闭',
        onCancel: onRetakeGranted,
        onOk: onRetakeGranted,
      })
    }
    throw { msg: '识别失败，非二维码或二维码有误' }
  }
}
