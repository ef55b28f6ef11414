import { StyleSheet, Text } from 'react-native'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { writeClipboard } from '@/platform/clipboard'
import { type BattleRoomRecord, getBattleRoomDetail, startBattle } from '@/services/battleRoom'
import { useDispatch } from '@/store'

export function useBattle({ id: battleRoomId, inviteCode }: BattleRoomRecord) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { showConfirm } = useDialog()

  const openPaper = (id: string) =>
    navigate('Exam', { screen: 'ExamDetail', params: { id, type: 'BATTLE', battleRoomId } })

  function share() {
    if (!inviteCode) return toast.show('邀请码不存在')
    showConfirm({
      title: '邀请码',
      extra: <Text style={styles.code}>{inviteCode}</Text>,
      cancelText: '关闭',
      okText: '复制',
      async onOk() {
        await writeClipboard(inviteCode)
        toast.show('邀请码已复制到剪贴板')
        return false
      },
    })
  }

  const { submit: start, isBusy: isStarting } = useSubmit(async () => {
    const { testPaperId } = (await dispatch(startBattle(battleRoomId))) ?? {}
    toast.show('对战已开始！')
    if (testPaperId) openPaper(testPaperId)
  }, '开始失败')

  const { submit: resume, isBusy: isResuming } = useSubmit(async () => {
    const { testPaperId } = (await dispatch(getBattleRoomDetail(battleRoomId))) ?? {}
    if (testPaperId) openPaper(testPaperId)
    else toast.show('试卷生成失败，请点击"开始答题"重新生成')
  }, '获取房间信息失败')

  return {
    share: () => void share(),
    start: () => void start(),
    resume: () => void resume(),
    isBusy: isStarting || isResuming,
  }
}

const styles = StyleSheet.create({
  code: { ...theme.text.huge, color: theme.black, fontWeight: 'bold', letterSpacing: 4 },
})
