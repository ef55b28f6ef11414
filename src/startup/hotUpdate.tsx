import { StyleSheet, Text } from 'react-native'
import { dialogs } from '@/components/Modal/dialog'
import { isPanelShown } from '@/components/Modal/panels'
import { ProgressBar } from '@/components/ProgressBar'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { isOnHomeTab } from '@/navigation/homeTab'
import { downloadUpdate, findUpdate, restart, useDownloadProgress } from '@/platform/updates'
import type { HotUpdateOptions } from '@/services/versions'

const { showAlert, dismiss } = dialogs

/** Updates the app over the air. The server's options say whether the user is asked first. */
export async function offerHotUpdate(options: HotUpdateOptions = {}): Promise<void> {
  const update = options.cancel ? undefined : await findUpdate()
  if (!update || !isOnHomeTab()) return
  // With any other mode than IMMEDIATE (the default), the new version runs from the next start on.
  const isAtOnce = !options.installMode || options.installMode === 'IMMEDIATE'

  if (!options.updateDialog) {
    await downloadUpdate()
    // A restart would delete what the user is typing, for example in the login popup.
    if (isAtOnce && isOnHomeTab() && !isPanelShown()) await restart()
    return
  }
  const { description, isMandatory } = update
  showAlert({
    key: 'hot-update',
    type: 'update',
    title: '发现新版本',
    info:
      description || (isMandatory ? '噢，版本中有一些大改动，不得不更新' : '新版本来袭，是否更新'),
    infoAlign: 'left',
    okText: '立即更新',
    onOk: () => void install(isMandatory, isAtOnce),
    showCancel: !isMandatory,
    cancelText: '残忍拒绝',
    mustAnswer: isMandatory,
  })
}

const failure = {
  key: 'hot-update-failure',
  type: 'fail',
  title: '更新失败',
  info: '请检查网络后再试',
} as const

async function install(isMandatory: boolean, isAtOnce: boolean) {
  const key = 'hot-update-progress'
  showAlert({
    key,
    type: 'update',
    title: '更新中',
    extra: <Progress />,
    footer: null,
    showRightClose: !isMandatory,
    mustAnswer: isMandatory,
  })
  try {
    await downloadUpdate()
    // A user who has closed the progress dialog is working again: no restart for her.
    if (isAtOnce && isPanelShown(key)) await restart()
    else toast.show('更新完成，下次启动时生效')
  } catch {
    if (isPanelShown(key)) showAlert(failure)
  }
  dismiss(key)
}

function Progress() {
  const percent = Math.floor(100 * useDownloadProgress())
  return (
    <>
      <ProgressBar percent={percent / 100} colors={['#7FE9E6', '#41A0FF']} style={styles.track} />
      <Text style={styles.text}>{percent < 100 ? `正在下载：${percent}%` : '正在安装..'}</Text>
    </>
  )
}

const styles = StyleSheet.create({
  track: { alignSelf: 'stretch', height: 11 },
  text: { ...theme.text.normal, color: theme.slate },
})
