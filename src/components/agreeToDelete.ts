import { dialogs } from './Modal/dialog'

export const agreeToDelete = (): Promise<boolean> =>
  dialogs.ask({ type: 'warn', title: '提示', info: '确定删除？', cancelText: '关闭' })
