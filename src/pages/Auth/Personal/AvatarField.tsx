/*
 * Shows the user's picture and lets her upload a new one into the form. The field's value is the
 * path of the picture, which is drawn from `input.value` and replaced through `store` after an
 * upload.
 */
import { StyleSheet, Text } from 'react-native'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { ImageUploader } from '@/components/Form/upload/ImageUploader'
import { useUploadedValue } from '@/components/Form/upload/uploads'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'

export function AvatarField({ input, meta }: FormFieldProps<string>) {
  // The answer to an upload holds a list of paths, of which the first is used. If there is none,
  // the updater returns the old path, so the present picture is kept.
  const { store, onSend } = useUploadedValue<string>(input.name)
  return (
    <FieldBlock meta={meta} style={styles.field}>
      <ImageUploader
        accessibilityLabel="上传头像"
        style={styles.uploader}
        onSend={onSend}
        onSuccess={({ filePath }) => store((old = '') => filePath?.[0] ?? old)}
      >
        <Photo src={input.value} icon="user" style={styles.picture} />
        <Text style={styles.caption}>上传头像，大小不能大于2M</Text>
      </ImageUploader>
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  field: { alignItems: 'center' },
  uploader: { gap: 8 },
  picture: { width: 84, height: 84, borderRadius: 42 },
  caption: { ...theme.text.small, color: theme.slate },
})
