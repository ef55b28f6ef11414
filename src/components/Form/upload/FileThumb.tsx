import { StyleSheet, Text } from 'react-native'
import { kindOfFile } from '@/hooks/useOpenFile'
import { Icon } from '../../Icon'
import { Image } from '../../Image'
import { Touch } from '../../Touch'
import { theme } from '../../theme'

/** `name` is missing if the server stores only the file's address. */
export type UploadedFile = { name?: string; url: string }

/** Returns the files of an answer. Anything but a list counts as no files. */
export const filesOf = (answer: unknown): UploadedFile[] => (Array.isArray(answer) ? answer : [])

type FileThumbProps = { file: UploadedFile; onPress: () => void }

export function FileThumb({ file, onPress }: FileThumbProps) {
  return (
    <Touch
      accessibilityLabel={`查看${file.name ?? '文件'}`}
      style={thumbStyles.box}
      onPress={onPress}
    >
      {kindOfFile(file.url) === 'Image' ? (
        <Image source={file.url} style={StyleSheet.absoluteFill} />
      ) : (
        <FileKind url={file.url} />
      )}
    </Touch>
  )
}

/** Shown in place of a file that isn't a picture. */
export const FileKind = ({ url }: { url: string }) => (
  <>
    <Icon name="file" size={28} color={theme.grey} />
    <Text numberOfLines={1} style={styles.kind}>
      {kindOfFile(url) || '文件'}
    </Text>
  </>
)

type RemoveProps = { name?: string; onPress: () => void }

/** The button that removes a file. It is shown in the corner of the file. */
export const Remove = ({ name = '文件', onPress }: RemoveProps) => (
  <Touch accessibilityLabel={`删除${name}`} style={styles.remove} onPress={onPress}>
    <Icon name="close" size={12} color={theme.white} />
  </Touch>
)

export const thumbStyles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  box: {
    width: 80,
    height: 80,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderRadius: 4,
    backgroundColor: theme.backgroundColor,
    overflow: 'hidden',
  },
})

const styles = StyleSheet.create({
  kind: { ...theme.text.small, color: theme.slate },
  remove: {
    position: 'absolute',
    top: 0,
    right: 0,
    padding: 4,
    borderBottomLeftRadius: 8,
    backgroundColor: 'rgba(31, 31, 57, 0.6)',
  },
})
