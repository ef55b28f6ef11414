import { StyleSheet } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { useDialog } from '@/components/Modal/dialog'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import {
  addPositionApply,
  getPositionDetail,
  getUserResume,
  isComplete,
  isOpen,
  type Position,
} from '@/services/recruit'
import { useDispatch } from '@/store'
import { useResume } from '../useResume'
import { CollectButton, type PositionProps } from './CollectButton'

export function Actions({ position, onChange }: PositionProps) {
  const { id } = position
  const dispatch = useDispatch()
  const { navigate, goBack, isFocused } = useNavigation()
  const { showAlert, showConfirm } = useDialog()
  const { record: resume } = useResume({ noLoginPopup: true })
  const openResume = () => navigate('Recruit', { screen: 'Resume' })

  const { submit: send, isBusy: isSending } = useSubmit(async (latest: Position) => {
    await dispatch(addPositionApply({ positionId: id, companyId: latest.companyId }))
    onChange({ ...latest, isApply: 'Y' })
    showAlert({ type: 'ok', info: '投递成功', okText: '知道了', onOk: goBack })
  }, '投递失败')

  const { submit: apply, isBusy: isChecking } = useSubmit(async () => {
    // The resume and the position may have changed. For example, an earlier application may have arrived
    // although its response was lost.
    const [ownResume, latest] = await Promise.all([
      dispatch(getUserResume()),
      dispatch(getPositionDetail(id)),
    ])
    onChange(latest)
    if (!isOpen(latest)) throw { msg: '该岗位已停止招聘' }
    // If the user has gone on to another page, a toast is shown instead of a dialog.
    if (!isComplete(ownResume)) {
      if (!isFocused()) throw { msg: '没有投递，请先完善简历' }
      return showConfirm({
        type: 'warn',
        title: '提示',
        info: '投递前需完善简历\n（自我评价，教育经历）',
        showRightClose: true,
        okText: '完善简历',
        cancelText: '取消投递',
        onOk: openResume,
      })
    }
    if (latest.isApply !== 'Y') return send(latest)
    if (!isFocused()) throw { msg: '您已投递过该岗位，没有再次投递' }
    showConfirm({ ...APPLY_AGAIN, onOk: () => void send(latest) })
  }, '投递失败')
  const isBusy = isChecking || isSending

  const hasApplied = position.isApply === 'Y'
  return (
    <BottomBar>
      <CollectButton position={position} onChange={onChange} />
      {resume && !isComplete(resume) && (
        <Button
          label="完善简历"
          style={[styles.button, styles.resume]}
          labelStyle={styles.resumeLabel}
          onPress={openResume}
        />
      )}
      <Button
        type="primary"
        label={hasApplied ? '已投递' : '立即投递'}
        loading={isBusy}
        disabled={isBusy}
        style={[styles.button, hasApplied && styles.applied]}
        onPress={() => void apply()}
      />
    </BottomBar>
  )
}

const APPLY_AGAIN = {
  type: 'warn',
  title: '提示',
  info: '您已投递过该岗位，是否再次投递？',
  okText: '再次投递',
} as const

const styles = StyleSheet.create({
  button: { flex: 1 },
  resume: { borderColor: theme.primaryColor },
  resumeLabel: { color: theme.primaryColor, fontWeight: 'bold' },
  applied: { backgroundColor: '#C9CDD1' },
})
