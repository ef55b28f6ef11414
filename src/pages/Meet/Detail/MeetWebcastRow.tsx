/*
 * Renders a link whose two texts depend on the state of the stream, and which leads to the
 * webcast's detail screen. Payment is checked when the user presses, so the row looks the same
 * before and after paying.
 */
import { StyleSheet, Text } from 'react-native'
import { Icon } from '@/components/Icon'
import { toast } from '@/components/Toast/toasts'
import { Touch } from '@/components/Touch'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'

type MeetWebcastRowProps = {
  /** The id of the webcast. */
  id: string
  /**
   * Matched against the keys of `states`; another value is shown as a webcast that hasn't started.
   */
  streamState: string
  /** 1: the webcast only opens once the meeting's fee has been paid. */
  isFree?: number
  isPaySuccess: boolean
}

/**
 * The `undefined` in the type makes the compiler demand a fallback for unknown states.
 */
const states: Record<string, [state: string, action: string] | undefined> = {
  playing: ['会议直播正在进行中...', '立即查看'],
  replay: ['会议直播已结束', '查看回播'],
  end: ['会议直播已结束', '立即查看'],
}

/** Opens a webcast from the meeting's page. No layout uses this component yet. */
export function MeetWebcastRow({ id, streamState, isFree, isPaySuccess }: MeetWebcastRowProps) {
  const { navigate } = useNavigation()
  const [state, action] = states[streamState] ?? ['会议直播未开始', '立即查看']

  // With isFree 1 and no payment, the user gets a toast and stays on the page. If isFree is absent
  // or has another value, the webcast opens regardless of payment.
  function open() {
    if (isFree === 1 && !isPaySuccess) toast.show('该功能缴费完成后才可使用')
    else navigate('Webcast', { screen: 'WebcastDetail', params: { liveId: id } })
  }
  return (
    <Touch role="link" style={styles.row} onPress={open}>
      <Icon name="play" color={theme.primaryColor} />
      <Text style={styles.state}>{state}</Text>
      <Text style={styles.action}>{action}</Text>
      <Icon name="forward" size={14} color={theme.grey} />
    </Touch>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 50,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 20,
    borderTopWidth: 1,
    borderTopColor: theme.line,
    backgroundColor: theme.white,
  },
  state: { ...theme.text.normal, flex: 1, color: theme.black },
  action: { ...theme.text.small, color: theme.slate },
})
