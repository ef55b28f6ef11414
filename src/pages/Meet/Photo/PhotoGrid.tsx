/*
 * Shows meeting photos in a paged grid of two columns and hands the url of a pressed one to the
 * caller. The filters go to `usePagedList`, whose queries are dispatched as `getMeetPhotoList`
 * requests, and the resulting list feeds `PagedList`. A caller can add its own bar and list
 * header, which pass straight through to the list.
 */
import type { ComponentProps } from 'react'
import { StyleSheet } from 'react-native'
import { PagedList } from '@/components/PagedList'
import { usePagedList } from '@/hooks/usePagedList'
import { getMeetPhotoList } from '@/services/meet/photos'
import type { Photo, PhotoFilter } from '@/services/meet/types'
import { useDispatch } from '@/store'
import { PhotoTile } from './PhotoTile'

type PhotoGridProps = Pick<
  ComponentProps<typeof PagedList<Photo>>,
  'bar' | 'ListHeaderComponent'
> & {
  filters: PhotoFilter & { liveId: string }
  /** Only shows photos of the people in the photo `filters.imageUrl`. */
  isFace?: boolean
  onPress: (url: string) => void
  /**
   * Without it, the tile gets `undefined` instead of a wrapper that would call a missing function.
   */
  onLongPress?: (url: string) => void
}

export function PhotoGrid({ filters, isFace, onPress, onLongPress, ...props }: PhotoGridProps) {
  const dispatch = useDispatch()
  const list = usePagedList(filters, (query) => dispatch(getMeetPhotoList(query, isFace)), {
    // Rows are told apart by `imageIndex` rather than by their url, which can be empty; such a row
    // gets no tile.
    keyOf: ({ imageIndex }: Photo) => imageIndex,
    pageSize: 30,
    failureText: '照片加载失败',
    // New photos are added while the user looks at another screen.
    isVolatile: true,
  })
  return (
    <PagedList
      {...props}
      list={list}
      numColumns={2}
      columnWrapperStyle={styles.row}
      renderRow={({ imageUrl: url }) =>
        url ? (
          <PhotoTile
            url={url}
            onPress={() => onPress(url)}
            onLongPress={onLongPress && (() => onLongPress(url))}
          />
        ) : undefined
      }
    />
  )
}

const styles = StyleSheet.create({ row: { gap: 5, paddingTop: 5, paddingHorizontal: 8 } })
