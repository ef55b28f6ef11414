/*
 * Shows the photos of an album in a grid below the album's facts, and leads to the filter and to
 * related photos. The filter isn't state of this component: it arrives as a prop and goes to the
 * filter screen in the route's params, and the new choice comes back as a param of the `Photo`
 * screen. A press previews a photo, and a long press offers a menu.
 */
import { HomeListTitle } from '@/components/HomeListTitle'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { IconButton } from '@/components/IconButton'
import { useActionSheet } from '@/components/Modal/ActionSheet'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { AlbumTimeRange, PhotoFilter } from '@/services/meet/types'
import { Basic } from './Basic'
import { PhotoGrid } from './PhotoGrid'
import { usePreview } from './usePreview'

type AlbumProps = { id: string; ranges: AlbumTimeRange[]; filter?: PhotoFilter }

/**
 * `imageUrl` is left out, so it has no influence on whether the list counts as filtered.
 */
const FILTER_KEYS = ['detailInfoId', 'orderBy', 'imageTag'] as const

export function Album({ id, ranges, filter }: AlbumProps) {
  const { navigate } = useNavigation()
  const { showActionSheet } = useActionSheet()
  const preview = usePreview()
  // Stands for no choice at all: the first time range, or none if `ranges` is empty. The filter
  // screen receives it too.
  const initFilter: PhotoFilter = {
    detailInfoId: ranges[0]?.detailInfoId,
    orderBy: '1',
    imageTag: '全部',
    imageUrl: '',
  }
  const current = filter ?? initFilter
  // Compares by value, so picking the defaults by hand leaves the icon uncoloured, while an
  // `orderBy` of '2' instead of '1' is enough to colour it.
  const isFiltered = FILTER_KEYS.some((key) => current[key] !== initFilter[key])

  function choose() {
    const timeRange = ranges.map(({ detailInfoId, startTime, endTime }) => ({
      label: `${startTime} ~ ${endTime}`,
      value: detailInfoId,
    }))
    const params = { id, filter: current, initFilter, timeRange }
    navigate('Meet', { screen: 'PhotoFilter', params })
  }

  function offer(imageUrl: string) {
    const related = { ...current, imageUrl, liveId: id }
    // Each key is both the label in the menu and the lookup in `onSelect`, so a new action needs
    // just one entry here.
    const actions = {
      查看大图: () => preview(imageUrl),
      查看相关照片: () => navigate('Meet', { screen: 'PhotoRelated', params: { filter: related } }),
    }
    showActionSheet({
      actions: Object.keys(actions) as (keyof typeof actions)[],
      onSelect: (_, action) => actions[action](),
    })
  }

  return (
    <PhotoGrid
      filters={{ ...current, liveId: id }}
      onPress={preview}
      onLongPress={offer}
      ListHeaderComponent={<Basic id={id} />}
      bar={
        <HomeListTitle
          button={
            <IconButton
              icon="filter"
              label="筛选"
              size={20}
              color={isFiltered ? theme.primaryColor : undefined}
              onPress={choose}
            />
          }
        >
          <HomeSectionTitle label="图片直播" />
        </HomeListTitle>
      }
    />
  )
}
