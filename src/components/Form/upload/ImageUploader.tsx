/*
 * Wraps any content in a button that opens the image upload of `useUpload`, and passes the
 * remaining touch props on to that button.
 */
import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Touch, type TouchProps } from '../../Touch'
import { type UploadOptions, useUpload } from './useUpload'

type ImageUploaderProps = Omit<TouchProps, 'children' | 'onPress' | 'style'> &
  UploadOptions & {
    readOnly?: boolean
    style?: StyleProp<ViewStyle>
    /** The content of the button that chooses a photo. */
    children: ReactNode
  }

/** Uploads one photo, and passes its address to `onSuccess`. */
export function ImageUploader({
  type,
  formData,
  onSuccess,
  onSend,
  readOnly,
  style,
  children,
  ...props
}: ImageUploaderProps) {
  const events = { onSuccess, onSend }
  const { open, notice } = useUpload({ noun: '图片', accept: 'image/*', type, formData, ...events })
  // When `readOnly` is set, the content stays visible but a press does nothing. The notice is a
  // sibling of the button, so it isn't part of the pressable area or its centred layout.
  return (
    <>
      <Touch {...props} onPress={readOnly ? undefined : open} style={[styles.content, style]}>
        {children}
      </Touch>
      {notice}
    </>
  )
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', justifyContent: 'center' },
})
