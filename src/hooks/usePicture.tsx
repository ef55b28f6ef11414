import { useRef, useState } from 'react'
import type { View } from 'react-native'
import { keepPicture } from '@/components/keepPicture'
import { PermissionOverlay } from '@/components/PermissionNotice'
import { toast } from '@/components/Toast/toasts'
import { filePart } from '@/platform/filePicker'
import { takePicture } from '@/platform/takePicture'
import { type ShareScene, sharePictureByWeChat } from '@/platform/weChat'
import { upload } from '@/services/common'
import { useDispatch } from '@/store'
import { useSubmit } from './useSubmit'

const TEXTS = { saved: '图片已保存到相册', failed: '保存失败，可通过截屏保存' }

/**
 * Makes a picture of a part of the page, which the user saves or, in the apps, sends by WeChat:
 *
 *     const { area, save, share, isBusy, notice } = usePicture('推广二维码')
 *     <View {...area}>…</View>
 *     {notice}
 */
export function usePicture(name: string, { saved, failed } = TEXTS) {
  const dispatch = useDispatch()
  const view = useRef<View>(null)
  const [isAsking, setAsking] = useState(false)

  const { submit: save, isBusy: isSaving } = useSubmit(async () => {
    const picture = await takePicture(view, name)
    if (await keepPicture(picture, { name, explain: setAsking })) toast.show(saved)
  }, failed)

  const { submit: share, isBusy: isSharing } = useSubmit(async (scene: ShareScene) => {
    const picture = { uri: await takePicture(view, name, 'jpg'), type: 'image/jpeg' }
    const formData = new FormData()
    formData.append('file', await filePart(picture, `${name}.jpg`))
    const { filePath } = await dispatch(upload({ formData }))
    const [address] = filePath ?? []
    if (!address) throw {}
    await sharePictureByWeChat(address, scene)
  }, '分享失败')

  return {
    // Otherwise Android removes this view, because it draws nothing itself.
    area: { ref: view, collapsable: false },
    save: () => save(),
    share,
    isBusy: isSaving || isSharing,
    /** Explains the permission while the system asks the user for it. */
    notice: (
      <PermissionOverlay
        isShow={isAsking}
        title="Pelura申请文件存储权限"
        msg="Pelura需要申请文件存储权限以便您能保存二维码图片。拒绝或取消授权不影响使用其他服务"
      />
    ),
  }
}
