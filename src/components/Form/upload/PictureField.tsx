import { StyleSheet } from 'react-native'
import { isDocument } from '@/hooks/useOpenFile'
import { Icon } from '../../Icon'
import { Image } from '../../Image'
import { theme } from '../../theme'
import { FieldBlock } from '../FieldBlock'
import type { FormFieldProps } from '../field'
import { FileKind } from './FileThumb'
import { ImageUploader } from './ImageUploader'
import { useUploadedValue } from './uploads'

/** A picture as proof, such as a photo of a bank transfer. The form stores its address. */
export function PictureField({ input, ...props }: FormFieldProps<string>) {
  const { store, onSend } = useUploadedValue<string>(input.name)
  return (
    <FieldBlock {...props}>
      <ImageUploader
        accessibilityLabel={props.label}
        style={styles.box}
        onSend={onSend}
        onSuccess={({ filePath }) => store((old = '') => filePath?.[0] ?? old)}
      >
        <Proof url={input.value} />
      </ImageUploader>
    </FieldBlock>
  )
}

/** On a computer, the user may have uploaded a document in place of a picture. */
function Proof({ url }: { url: string }) {
  if (!url) return <Icon name="camera" size={48} color={theme.grey} />
  if (isDocument(url)) return <FileKind url={url} />
  return <Image source={url} contentFit="contain" style={StyleSheet.absoluteFill} />
}

const styles = StyleSheet.create({
  box: {
    height: 196,
    borderWidth: 1,
    borderStyle: 'dashed',
    borderColor: theme.outline,
    borderRadius: 8,
    backgroundColor: theme.white,
    overflow: 'hidden',
  },
})
