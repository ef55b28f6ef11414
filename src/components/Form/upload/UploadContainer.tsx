/*
 * Renders a form field whose value is a list of uploaded files. The value lives in the form:
 * removing a file writes a shorter list through `input.onChange`, while a finished upload appends
 * through `store`. `useUpload` chooses, checks and sends one file at a time, and its `onSend`
 * hands each upload's promise to `useUploadedValue`, so that the form can wait for it. A file that
 * failed to upload isn't part of the value and gets a tile of its own, with which the user sends
 * it again or drops it.
 */
import { ActivityIndicator, StyleSheet, Text, View } from 'react-native'
import { Icon } from '../../Icon'
import { useImagePreview } from '../../ImagePreview'
import { toast } from '../../Toast/toasts'
import { Touch } from '../../Touch'
import { theme } from '../../theme'
import { FieldBlock } from '../FieldBlock'
import type { FormFieldProps } from '../field'
import { asksForPictures } from './accept'
import { FileThumb, filesOf, Remove, thumbStyles, type UploadedFile } from './FileThumb'
import { useUploadedValue } from './uploads'
import { type UploadOptions, useUpload } from './useUpload'

/**
 * `onSend` is left out because the component passes its own to the hook. A caller's version in its
 * place would cut the link between the uploads and the form.
 */
type UploadContainerProps = FormFieldProps<UploadedFile[]> &
  Omit<UploadOptions, 'onSend'> & {
    /** The accepted types of files, such as "image/*,.pdf". */
    accept?: string
    /** The maximum size of a file, in KB. */
    maxSize?: number
    /** The maximum number of files. */
    fileNum?: number
    disabled?: boolean
    /** Called when a file is pressed, in place of opening the preview. */
    onPreview?: (file: UploadedFile) => void
    /** A hint under the files. */
    tipInfo?: string
  }

/** A list of files. Each is uploaded as soon as the user has chosen it. */
export function UploadContainer({
  input,
  accept,
  maxSize,
  fileNum,
  disabled,
  onPreview,
  tipInfo,
  type,
  formData,
  onSuccess,
  ...props
}: UploadContainerProps) {
  const { showImagePreview } = useImagePreview()
  const files = filesOf(input.value)
  const { store, onSend } = useUploadedValue<UploadedFile[]>(input.name)

  const { open, isBusy, unsent, notice } = useUpload({
    noun: '文件',
    accept,
    maxSize,
    type,
    formData,
    onSend,
    // `store` passes in the value that the form has now, not the list from when the upload began.
    // If a.png is removed from a.png and b.pdf meanwhile, the result is b.pdf and the new file.
    // The caller's `onSuccess` runs after the form has changed.
    onSuccess(result, sent) {
      const [url = ''] = result.filePath ?? []
      store((old) => [...filesOf(old), { name: sent.name, url }])
      onSuccess?.(result, sent)
    },
  })

  // Without `fileNum`, or with 0, there is no limit. With 2, the third press shows the message and
  // no picker opens.
  function add() {
    if (fileNum && files.length >= fileNum) toast.show(`最多只能上传${fileNum}个文件`)
    else open()
  }

  // `onPreview` takes over for files of all types. Otherwise the ending of the name decides, or
  // that of the address if there is no name: "A.JPG" opens, "a.pdf" gets the message.
  function show(file: UploadedFile) {
    if (onPreview) onPreview(file)
    else if (/\.(jpe?g|png|gif)$/i.test(file.name ?? file.url))
      showImagePreview({ imageUrls: [file] })
    else toast.show('当前文件类型不支持预览')
  }

  // `unsent` is undefined while a request runs, so the retry tile never shows beside the spinner.
  // Removal compares the objects, so of two files with the same name only the pressed one goes.
  return (
    <FieldBlock {...props} tip={tipInfo}>
      <View style={thumbStyles.row}>
        {files.map((file) => (
          <View key={file.url}>
            <FileThumb file={file} onPress={() => show(file)} />
            <Remove
              name={file.name}
              onPress={() => input.onChange(files.filter((other) => other !== file))}
            />
          </View>
        ))}
        {unsent && (
          <View>
            <Touch
              aria-label="重新上传"
              style={[thumbStyles.box, styles.unsent]}
              onPress={unsent.retry}
            >
              <Icon name="refresh" color={theme.red} />
              <Text style={styles.again}>重新上传</Text>
            </Touch>
            <Remove name="未上传的文件" onPress={unsent.remove} />
          </View>
        )}
        <Touch
          accessibilityLabel={`上传${props.label ?? '文件'}`}
          disabled={disabled}
          style={[thumbStyles.box, styles.add, disabled && styles.disabled]}
          onPress={add}
        >
          {isBusy ? (
            <ActivityIndicator color={theme.primaryColor} />
          ) : (
            <Icon name={asksForPictures(accept) ? 'picture' : 'plus'} color={theme.grey} />
          )}
        </Touch>
      </View>
      {notice}
    </FieldBlock>
  )
}

const styles = StyleSheet.create({
  add: { borderWidth: 1, borderStyle: 'dashed', borderColor: theme.outline },
  disabled: { opacity: 0.5 },
  unsent: { gap: 4, borderWidth: 1, borderColor: theme.red },
  again: { ...theme.text.small, color: theme.red },
})
