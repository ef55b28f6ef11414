import { useIsFocused } from '@react-navigation/native'
import { Linking, StyleSheet, Text, View } from 'react-native'
import { IconButton } from '@/components/IconButton'
import { PermissionNotice } from '@/components/PermissionNotice'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { CodeCamera, useCameraPermission } from '@/platform/codeScanner'
import type { RootScreens, ScreenProps } from '@/routes/routes'
import { ScanFrame } from './ScanFrame'
import { useExamCodes } from './useExamCodes'

/** Scans the codes that admit candidates to an exam: an examiner's or a candidate's. */
export default function HomeScan({ route }: ScreenProps<RootScreens, 'HomeScan'>) {
  const { goBack } = useNavigation()
  const isFocused = useIsFocused()
  const isAllowed = useCameraPermission()
  const { handleCode, scanPicture } = useExamCodes(route.params?.side)

  return (
    <View style={styles.page}>
      {isAllowed && (
        <>
          {isFocused && <CodeCamera onRead={handleCode} />}
          <ScanFrame />
          <Text style={styles.hint}>将二维码放入框内，即可自动扫描</Text>
        </>
      )}
      <View style={styles.album}>
        <IconButton
          icon="picture"
          label="从相册选择"
          size={32}
          color={theme.white}
          onPress={scanPicture}
        />
      </View>
      <PermissionNotice
        isShow={isAllowed === false}
        showButton
        title="权限申请"
        msg="需要获取相机权限，以正常使用拍照和扫一扫等功能"
        style={styles.notice}
        onCancel={goBack}
        onOk={() => Linking.openSettings()}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    backgroundColor: '#000000',
  },
  hint: { ...theme.text.normal, color: theme.white },
  album: { position: 'absolute', right: 15, bottom: 80 },
  notice: { top: '40%', marginHorizontal: 20 },
})
