import { hasUnsentStudy } from '@/hooks/studyRecords'
import { hasDrafts } from './Form/drafts'
import { dialogs } from './Modal/dialog'

/** Signing out deletes everything that the user has not sent yet, so she is asked first. */
export async function agreeToSignOut(): Promise<boolean> {
  const unsent = await Promise.all([hasDrafts(), hasUnsentStudy()]).catch((): boolean[] => [])
  if (!unsent.includes(true)) return true
  return dialogs.ask({
    type: 'warn',
    title: '提示',
    info: '您有填写后还未提交的内容，退出登录将清空这些内容',
    okText: '仍然退出',
  })
}
