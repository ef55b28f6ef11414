/*
 * Shows a bar that asks for an email address when pressed and hands it to the caller's `send`.
 */
import { SubmitBar } from '@/components/SubmitBar'
import { useEmailExport } from '../components/useEmailExport'

type ExportBarProps = { name: string; send: (email: string) => Promise<unknown> }

export function ExportBar({ name, send }: ExportBarProps) {
  const ask = useEmailExport()
  const start = () => ask({ title: '导出', send, done: '已发送!' })
  return <SubmitBar label={`导出${name}统计`} submit={start} />
}
