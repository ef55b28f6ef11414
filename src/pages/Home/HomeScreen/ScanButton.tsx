/*
 * Shows the scan button and, while the camera permission is requested, a notice that explains the
 * request. Visitors are asked to sign in instead.
 */
import { type ComponentProps, useState } from 'react'
import { StyleSheet } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { PermissionNotice } from '@/components/PermissionNotice'
import { useNavigation } from '@/hooks/useNavigation'
import { askForCamera } from '@/platform/cameraPermission'

type ScanButtonProps = Pick<ComponentProps<typeof IconButton>, 'size' | 'color' | 'style'> & {
  /** Undefined if the user is signed in. */
  askForLogin?: () => void
}

/** Opens the scanner for exam codes. */
export function ScanButton({ askForLogin, ...look }: ScanButtonProps) {
  const { navigate } = useNavigation()
  const [isAsking, setAsking] = useState(false)

  async function scan() {
    // `askForCamera` receives the setter to switch the notice. A failure counts as a refusal, so
    // the scanner isn't opened.
    if (await askForCamera(setAsking).catch(() => false)) navigate('HomeScan')
  }

  return (
    <>
      <IconButton icon="scan" label="扫一扫" {...look} onPress={askForLogin ?? scan} />
      <PermissionNotice
        isShow={isAsking}
        title="Pelura申请摄像头权限"
        msg="Pelura需要申请摄像头权限以便您能通过扫一扫功能识别考试二维码。拒绝或取消授权不影响使用其他服务"
        style={styles.notice}
      />
    </>
  )
}

/**
 * Places the notice right below the header, in which the button is rendered.
 */
const styles = StyleSheet.create({ notice: { top: '100%' } })
