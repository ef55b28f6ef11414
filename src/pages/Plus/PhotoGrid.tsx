import { StyleSheet, View } from 'react-native'
import { useImagePreview } from '@/components/ImagePreview'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import type { StoredFile } from '@/services/plus/types'

export function PhotoGrid({ photos }: { photos: StoredFile[] }) {
  const { showImagePreview } = useImagePreview()
  return (
    <View style={styles.grid}>
      {photos.map(({ url }, index) => (
        <Touch
          key={url}
          aria-label={`查看照片${index + 1}`}
          style={styles.cell}
          onPress={() => showImagePreview({ imageUrls: photos, index })}
        >
          <Photo src={url} style={styles.photo} />
        </Touch>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', margin: -4 },
  cell: { width: '33.333%', padding: 4 },
  photo: { aspectRatio: 1, borderRadius: 6 },
})
