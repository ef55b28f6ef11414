import { path } from '@/utils/path'
import { asList, type Page, type PageQuery } from '../page'
import { request } from '../request'
import type { AlbumTimeRange, Photo, PhotoAlbum, PhotoFilter } from './types'

export const getMeetPhotoInfo = (id: string) =>
  request<PhotoAlbum>((api) => api.get(path`/live/queryLiveInfo/${id}`))

export const getDetailInfoByInfoId = (id: string) =>
  request((api) => api.get<AlbumTimeRange[]>(path`/live/getDetailInfoByInfoId/${id}`).then(asList))

/** The halls in which photos of a time range were taken. */
export const getTagsByDetailInfoId = (detailInfoId: string) =>
  request((api) =>
    api.get<string[]>(path`/live/getTagsByDetailInfoId/${detailInfoId}`).then(asList),
  )

/** With `isFace`: only photos that show the same people as the photo `imageUrl` of the filter. */
export const getMeetPhotoList = (
  data: PhotoFilter & PageQuery & { liveId: string },
  isFace = false,
) =>
  request<Page<Photo>>((api) =>
    api.post(isFace ? '/live/getImageInfoDetailOfFace' : '/live/queryLiveImage', { data }),
  )
