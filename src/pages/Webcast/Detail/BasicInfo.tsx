import { StyleSheet, View } from 'react-native'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { VoucherTip } from '@/components/Meet/VoucherTip'
import { TipInfo } from '@/components/TipInfo'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import type { Webcast } from '@/services/live/webcasts'

/** What `MeetJoinWrapper` has loaded about the webcast's meeting. */
export type LoadedMeeting = Pick<MeetJoinState, 'meetInfo' | 'initData'>

type BasicInfoProps = {
  webcast: Webcast
  /** Only set while the viewer still has to register for the meeting. */
  meeting?: LoadedMeeting
}

/** Shows the state of the viewer's payment voucher or, if there is none, the organiser's notice. */
export function BasicInfo({ webcast, meeting }: BasicInfoProps) {
  const { id: liveId, warnMsg, isNeedForm, isFormed } = webcast
  const { navigate } = useNavigation()
  // 3: the webcast has an optional form. 1: the viewer hasn't filled it in yet.
  const wantsForm = isNeedForm === 3 && isFormed === 1

  if (meeting?.meetInfo.joinStatus?.startsWith('JOIN_UPLOAD_VERIFY')) {
    return (
      <View style={styles.tip}>
        <VoucherTip {...meeting} />
      </View>
    )
  }
  if (!warnMsg) return null
  return (
    <View style={styles.tip}>
      <TipInfo
        isShowIcon
        msg={warnMsg}
        btnText={wantsForm ? '填写表单' : undefined}
        onPress={() => navigate('Webcast', { screen: 'WebcastForm', params: { liveId } })}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  tip: { alignItems: 'center', paddingTop: 8, backgroundColor: theme.white },
})
