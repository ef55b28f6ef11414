import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'

/** For what the campaign gives in the apps only: the web build says so, and leads there. */
export function useWayToApp() {
  const { navigate } = useNavigation()
  const { showConfirm } = useDialog()
  return (info: string) =>
    showConfirm({
      title: '提示',
      info,
      okText: '下载App',
      onOk: () => navigate('Download', { screen: 'AppDownload' }),
    })
}
