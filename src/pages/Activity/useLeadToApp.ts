import { useDialog } from '@/components/Modal/dialog'
import { useNavigation } from '@/hooks/useNavigation'

/** Tells a user of the web build that something exists only in the app, and offers the download. */
export function useLeadToApp() {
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
