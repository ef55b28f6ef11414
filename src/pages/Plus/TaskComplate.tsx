import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { CloseButton } from '@/components/CloseButton'
import { Remove } from '@/components/Form/upload/FileThumb'
import { ImageUploader } from '@/components/Form/upload/ImageUploader'
import { Icon } from '@/components/Icon'
import { Photo } from '@/components/Photo'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import type { PlusScreens, ScreenProps } from '@/routes/routes'
import { completeOrder } from '@/services/plus/orders'
import { useDispatch } from '@/store'
import { stopRealtimeAudio } from './Recording'

const MAX_PHOTOS = 2

/** Ends a visit with photos of its result. */
export function TaskComplate({ route }: ScreenProps<PlusScreens, 'TaskComplate'>) {
  const { id } = route.params
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const [photos, setPhotos] = useState<string[]>([])

  const { submit, isBusy } = useSubmit(async () => {
    if (!photos.length) return void toast.show('请至少上传一张照片')
    await dispatch(completeOrder(id, photos.join()))
    await stopRealtimeAudio({ orderId: id })
    goBack()
  }, '无法确认完成服务，请联系技术人员')

  return (
    <View style={styles.page}>
      <Card style={styles.sheet}>
        <Text role="heading" style={styles.title}>
          完成服务
        </Text>
        <CloseButton style={styles.close} onPress={goBack} />
        <Text style={styles.text}>服务结果需拍照上传，请拍摄1-2张照片</Text>
        <View style={styles.photos}>
          {photos.map((photo) => (
            <View key={photo}>
              <Photo src={photo} style={styles.photo} />
              <Remove
                name="照片"
                onPress={() => setPhotos((all) => all.filter((one) => one !== photo))}
              />
            </View>
          ))}
          {photos.length < MAX_PHOTOS && (
            <ImageUploader
              accessibilityLabel="上传照片"
              style={[styles.photo, styles.add]}
              onSuccess={({ filePath: [photo] = [] }) =>
                photo && setPhotos((all) => [...all, photo])
              }
            >
              <Icon name="camera" color={theme.grey} />
            </ImageUploader>
          )}
        </View>
        <Button
          type="primary"
          label="确认完成服务"
          loading={isBusy}
          disabled={isBusy}
          onPress={() => void submit()}
        />
      </Card>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end' },
  sheet: {
    minHeight: 350,
    justifyContent: 'space-between',
    gap: 16,
    paddingVertical: 24,
    borderTopLeftRadius: 30,
    borderTopRightRadius: 30,
    borderBottomLeftRadius: 0,
    borderBottomRightRadius: 0,
  },
  title: { ...theme.text.title, color: theme.black, fontWeight: 'bold', textAlign: 'center' },
  close: { position: 'absolute', top: 28, left: 20 },
  text: { ...theme.text.normal, color: theme.slate },
  photos: { flexDirection: 'row', gap: 12 },
  photo: { width: 98, height: 98, borderRadius: 8 },
  add: { borderWidth: 1, borderStyle: 'dashed', borderColor: theme.grey },
})
