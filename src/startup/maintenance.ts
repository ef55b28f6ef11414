import { dialogs } from '@/components/Modal/dialog'
import { Storage } from '@/platform/storage'
import type { MaintenanceNotice } from '@/services/versions'

/** Returns whether the notice was shown. */
export async function showMaintenance(notice: MaintenanceNotice | undefined): Promise<boolean> {
  if (!notice || !(await isNew(notice))) return false
  const { msg, canClose } = notice
  dialogs.showAlert({
    key: 'maintenance',
    mustAnswer: true,
    info: msg || '服务器维护公告',
    okText: canClose ? '知道了' : '维护中...',
    onOk() {
      if (!canClose) return false
      Storage.save('MAINTENANCE', notice)
    },
  })
  return true
}

async function isNew({ version, alwaysPopup }: MaintenanceNotice): Promise<boolean> {
  const closed = await Storage.get<MaintenanceNotice>('MAINTENANCE')
  if (!closed) return true
  const difference = Number(version) - Number(closed.version)
  return difference > 0 || (difference === 0 && !!alwaysPopup)
}
