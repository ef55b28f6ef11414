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

/** Brings the app up to date over the air, by the platform's options: after a question or silently. */
export async function offerHotUpdate(options: HotUpdateOptions = {}): Promise<void> {
  const update = options.cancel ? undefined : await findUpdate()
  if (!update || !isOnHomeTab()) return
  // Every other mode leaves the running version alone until the next start.
  const isAtOnce = !options.installMode || options.installMode === 'IMMEDIATE'

  if (!options.updateDialog) {
    await downloadUpdate()
    // A restart would take away what she types, here into the login popup; the next visit restarts.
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
    // Whoever closed the progress is at work again, and gets the update at the next start.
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
