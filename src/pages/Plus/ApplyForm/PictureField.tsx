/*
 * A form field for a single photo, whose value is the address of the uploaded picture.
 * `ImageUploader` sends the file and reports to `keep`, which stores the address and then passes
 * the whole result to `onRead`. The preview shows whatever address the form holds, so a stored
 * photo and a new one look the same.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { FieldBlock } from '@/components/Form/FieldBlock'
import type { FormFieldProps } from '@/components/Form/field'
import { ImageUploader } from '@/components/Form/upload/ImageUploader'
import { useUploadedValue } from '@/components/Form/upload/uploads'
import type { UploadOptions } from '@/components/Form/upload/useUpload'
import type { IconName } from '@/components/Icon/icons'
import { Photo } from '@/components/Photo'
import { theme } from '@/components/theme'
import type { UploadResult } from '@/services/common'

type PictureFieldProps = FormFieldProps<string> &
  Pick<UploadOptions, 'type' | 'formData'> & {
    /** The text below the photo, which is also the label of the button. */
    notice: string
    icon: IconName
    /**
     * Reaches `ImageUploader` with the other upload options through the rest of the props.
     */
    readOnly?: boolean
    /** Receives the text that the server has read from the photo. */
    onRead?: (result: UploadResult) => void
    children?: ReactNode
  }

export function PictureField({
  input,
  meta,
  style,
  notice,
  icon,
  onRead,
  ...upload
}: PictureFieldProps) {
  const { store, onSend } = useUploadedValue<string>(input.name)

  function keep(result: UploadResult) {
    // The address may come as `url` or as the first entry of `filePath`. A result with neither
    // leaves the earlier photo in place, and `onRead` isn't called, so the text read from a photo
    // isn't used without its picture.
    const address = result.url ?? result.filePath?.[0]
    if (!address) return
    store(() => address)
    onRead?.(result)
  }
  return (
    <FieldBlock meta={meta} mTop={0} style={style}>
      <ImageUploader
        accessibilityLabel={notice}
        style={styles.tile}
        onSuccess={keep}
        onSend={onSend}
        {...upload}
      >
        <Photo src={input.value} icon={icon} style={styles.photo} />
      </ImageUploader>
      <Text style={styles.notice}>{notice}</Text>
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  tile: { alignItems: 'stretch' },
  photo: { height: 106, borderRadius: 8 },
  notice: { ...theme.text.small, color: theme.slate, textAlign: 'center' },
})
