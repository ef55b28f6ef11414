import type { DialogOptions } from '@/components/Modal/AlertModal'
import { useDialog } from '@/components/Modal/dialog'
import { checkAdminCode, checkUserCode } from '@/services/exam'
import { useDispatch } from '@/store'
import { useNavigation } from './useNavigation'

type Answers = {
  /** The examiner has let a candidate in, and goes on to the next one. */
  onNext: () => void
  onCancel?: () => void
}

/**
 * Checks the codes by which candidates and examiners admit each other to an exam, and says what came
 * of it. The promise rejects, with the words for the user, where a text is no such code or the server
 * refuses it.
 */
export function useCheckCode() {
  const dispatch = useDispatch()
  const navigation = useNavigation()
  const { showAlert } = useDialog()

  /** Unless she has left the page meanwhile. */
  const tell = (options: DialogOptions) => {
    if (navigation.isFocused()) showAlert({ key: 'exam-code', title: '提示', ...options })
  }

  /** The text of a code is such as "A,12,xyz": who shows it, the paper, whom it stands for, her name. */
  return async function checkCode(text: string, { onNext, onCancel }: Answers) {
    const [kind, paperId, code, name = ''] = text.split(',')
    if (text === 'NULL') throw { msg: '识别失败，请重新扫码' }
    if (!kind || !paperId || !code) throw { msg: '二维码有误' }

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
        onCancel,
        okText: '继续扫码',
        onOk: onNext,
      })
    }
    throw { msg: '识别失败，非二维码或二维码有误' }
  }
}
