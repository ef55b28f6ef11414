import { StyleSheet, Text } from 'react-native'
import type { FormFieldProps } from '@/components/Form/field'
import { ImageUploader } from '@/components/Form/upload/ImageUploader'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'

/** The address of her picture. */
export const AvatarField = ({ input }: FormFieldProps<string>) => (
  <ImageUploader
    accessibilityLabel="上传头像"
    style={styles.field}
    onSuccess={({ filePath }) => {
      if (filePath?.[0]) input.onChange(filePath[0])
    }}
  >
    <Photo src={input.value} icon="user" style={styles.picture} />
    <Text style={styles.caption}>上传头像，大小不能大于2M</Text>
  </ImageUploader>
)

const styles = StyleSheet.create({
  field: { marginHorizontal: 'auto', gap: 8, marginTop: 20 },
  picture: { width: 84, height: 84, borderRadius: 42 },
  caption: { color: theme.grey, fontSize: 12, lineHeight: 18 },
})
