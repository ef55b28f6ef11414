/*
 * Stacks the banner, the countdown and the basic information across the full width. A given
 * picture becomes a banner list of one and replaces the meeting's swiperList.
 */
import { View } from 'react-native'
import { MeetBanner } from '@/components/Meet/MeetBanner'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { Countdown } from '../Countdown'
import { BasicInfo } from './BasicInfo'

export const Top = ({ picture, ...meeting }: MeetJoinState & { picture?: string }) => (
  <View style={{ width: '100%' }}>
    <MeetBanner list={picture ? [picture] : meeting.swiperList} />
    <Countdown meeting={meeting.meetInfo} reload={meeting.initData} />
    <BasicInfo {...meeting} />
  </View>
)
