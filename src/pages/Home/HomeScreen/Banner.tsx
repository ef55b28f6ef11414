/*
 * Shows the banners from the store as a carousel, or a notice in a frame of the same size while
 * there are none. The props only describe the loading state, the banners themselves come from the
 * store. Each slide derives its link from the banner's skip fields.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ComponentProps } from 'react'
import { StyleSheet, Text } from 'react-native'
import { Card } from '@/components/Card'
import { bannerHeight, Carousel } from '@/components/Carousel'
import { Notice } from '@/components/Notice'
import { Photo } from '@/components/Photo'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { usePageWidth } from '@/hooks/usePageWidth'
import type { BannerItem } from '@/services/home'
import { useSelector } from '@/store'

export function Banner(loading: ComponentProps<typeof Notice>) {
  // The fallback stands outside the selector, which would otherwise return a new array each time
  // and cause needless renders.
  const banners = useSelector(({ home }) => home.banners) ?? []
  // 40 is twice the `marginHorizontal` of `styles.frame`, so both must change together. A page
  // width of 375 gives slides of 335.
  const width = usePageWidth() - 40
  const height = bannerHeight(width)

  return (
    <Card style={[styles.frame, { height }]}>
      {banners.length > 0 ? (
        <Carousel
          items={banners}
          keyOf={({ picUrl }) => picUrl}
          renderItem={(banner, isCopy) => <Slide banner={banner} isCopy={isCopy} />}
          width={width}
          height={height}
        />
      ) : (
        <Notice {...loading} isSmall />
      )}
    </Card>
  )
}

/**
 * A slide without a target is announced as an image, not as a link. Copies of a slide don't react
 * to presses.
 */
function Slide({ banner, isCopy }: { banner: BannerItem; isCopy: boolean }) {
  const open = useTarget(banner)
  return (
    <Touch
      style={styles.slide}
      role={open ? 'link' : 'img'}
      aria-label={banner.picName}
      disabled={isCopy}
      onPress={open}
    >
      <Photo src={banner.picUrl} style={StyleSheet.absoluteFill} />
      <LinearGradient colors={['transparent', 'rgba(0, 40, 50, 0.5)']} style={styles.shade} />
      <Text numberOfLines={2} style={styles.name}>
        {banner.picName}
      </Text>
    </Touch>
  )
}

/** Returns a function that opens what the banner shows, or undefined if it leads nowhere. */
function useTarget({ canSkip, skipId: id, skipType = '' }: BannerItem) {
  // This hook must stay above the early return, because hooks have to run in the same order on
  // each render.
  const { navigate } = useNavigation()
  if (canSkip !== 'Y' || !id) return undefined
  // The type admits undefined, so a `skipType` that isn't listed, or the default '', makes a slide
  // without a link.
  const targets: { [type in string]?: () => void } = {
    meet: () => navigate('Meet', { screen: 'MeetDetail', params: { id } }),
    course: () => navigate('Course', { screen: 'CourseDetail', params: { id } }),
    // This screen takes the id as `liveId`, unlike the other two detail screens.
    live: () => navigate('Webcast', { screen: 'WebcastDetail', params: { liveId: id } }),
    'meet-list': () => navigate('Home', { screen: 'Meeting' }),
    'course-list': () => navigate('Home', { screen: 'Lesson' }),
    'live-list': () => navigate('Webcast'),
    double11: () => navigate('Activity', { screen: 'Home' }),
  }
  return targets[skipType]
}

const styles = StyleSheet.create({
  frame: {
    justifyContent: 'center',
    marginHorizontal: 20,
    paddingHorizontal: 0,
    paddingVertical: 0,
    overflow: 'hidden',
  },
  slide: { flex: 1, justifyContent: 'flex-end', padding: 15 },
  shade: { position: 'absolute', left: 0, right: 0, bottom: 0, height: '50%' },
  name: { ...theme.text.normal, width: '72%', color: theme.white, fontWeight: 'bold' },
})
