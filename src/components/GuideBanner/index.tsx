/*
 * Chooses between two banners by the campaign flag in the store. `GuideBanner` requests the
 * campaign and ignores the result itself: the answer reaches the screen through the selector in
 * `LoadedBanner`. Until the flag is set, the membership banner shows.
 */
import { Platform } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { getActiveList } from '@/services/activity'
import { useDispatch, useSelector } from '@/store'
import { Banner, type BannerProps } from './Banner'

/** Leads to the course campaign if there is one, otherwise to the membership. */
export function GuideBanner(props: BannerProps) {
  const dispatch = useDispatch()
  useRecord('campaign', () => dispatch(getActiveList()))
  return <LoadedBanner {...props} />
}

/** The same banner for pages that already load the campaign themselves. */
export function LoadedBanner(props: BannerProps) {
  // Reads the store and requests nothing, so a page that uses this banner directly must load the
  // campaign, or the membership banner stays.
  const hasCampaign = useSelector(({ activity }) => activity.isShow)
  return hasCampaign ? <ActivityBanner {...props} /> : <VipBanner {...props} />
}

/**
 * The caller's props come last here and in `ActivityBanner`, so an `onPress` from outside replaces
 * the navigation.
 */
function VipBanner(props: BannerProps) {
  const { navigate } = useNavigation()
  const offer = Platform.OS === 'ios' ? '畅享海量课程' : '海量课程免费学'
  return (
    <Banner
      icon="crown"
      text={`成为Pelura会员，${offer}`}
      color="#3E717C"
      background={['#D3F6F4', '#F0FBEF']}
      onPress={() => navigate('Vip', { screen: 'Pay' })}
      {...props}
    />
  )
}

function ActivityBanner(props: BannerProps) {
  const { navigate } = useNavigation()
  return (
    <Banner
      icon="flag"
      text="精品课程限时活动，立即参加"
      color="#A14A16"
      background={['#FFD9BF', '#FFF0D6']}
      onPress={() => navigate('Activity', { screen: 'Home' })}
      {...props}
    />
  )
}
