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
  /** Who scans, where that is known. */
  side?: ScanSide
  /** The examiner has let a candidate in, and goes on to the next one. */
  onNext: () => void
  onCancel?: () => void
  /** She has read what came of it, and nothing follows from that. */
  onRead?: () => void
}

/**
 * Checks the codes by which candidates and examiners admit each other to an exam, and says what came
 * of it. The promise rejects, with the words for the user, where a text is no such code or the server
 * refuses it.
 */
export function useCheckCode() {
  const dispatch = useDispatch()
  const navigation = useNavigation()
  const { showAlert, ask } = useDialog()

  /** Unless she has left the page meanwhile. */
  const tell = (options: DialogOptions) => {
    if (navigation.isFocused()) showAlert({ key: 'exam-code', title: '提示', ...options })
  }

  /** Takes away what the candidate has handed in, and lets her begin again. */
  async function grantRetake(paperId: string, userId: string) {
    const { answerId } = (await dispatch(getUserPaperAnswerInfo({ paperId, userId }))) ?? {}
    if (!answerId) throw { msg: '没有找到该考生的答卷' }
    await dispatch(deletePaper({ id: answerId, paperId }))
    await dispatch(checkUserCode(paperId, userId))
  }

  /** The text of a code is such as "A,12,xyz": who shows it, the paper, whom it stands for, her name. */
  return async function checkCode(text: string, { side, onNext, onCancel, onRead }: Scan) {
    const [kind, paperId, code, name = ''] = text.split(',')
    if (text === 'NULL') throw { msg: '识别失败，请重新扫码' }
    if (!kind || !paperId || !code) throw { msg: '二维码有误' }
    const isOfCandidate = kind === 'U' || kind === 'R'
    if (isOfCandidate && side === 'candidate') throw { msg: '考生不能扫考生码' }

    // A candidate has scanned the examiner.
    if (kind === 'A') {
      if (side === 'examiner') throw { msg: '考官不能扫考官码' }
      await dispatch(checkAdminCode(code))
      const params = { screen: 'ExamDetail', params: { id: paperId } } as const
      return tell({
        type: 'ok',
        title: '成功',
        info: '扫码成功，祝你考试顺利！',
        okText: '开始考试',
        // Without the scanner, which would lie between the paper and where it belongs.
        onOk: () => navigation.navigate('Exam', params, { pop: true }),
      })
    }
    // The examiner has scanned a candidate.
    if (kind === 'U') {
      await dispatch(checkUserCode(paperId, code))
      return tell({
        info: `【${name}】二维码验证成功，可以开始考试`,
        showCancel: true,
        cancelText: '返回',
        onCancel,
        okText: '继续扫码',
        onOk: onNext,
      })
    }
    // A candidate asks for another attempt, which only an examiner grants.
    if (kind === 'R' && side === 'examiner') {
      const info = `考生:【${name}】，是否允许重新考试`
      const texts = { title: '提示', cancelText: '返回', okText: '允许重考' }
      if (!(await ask({ key: 'exam-retake', info, ...texts }))) return onCancel?.()
      await grantRetake(paperId, code)
      return tell({
        info: `【${name}】二维码验证成功，可以重新考试了`,
        showCancel: true,
        cancelText: '关闭',
        onCancel: onRead,
        onOk: onRead,
      })
    }
    throw { msg: '识别失败，非二维码或二维码有误' }
  }
}
