import { Platform, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Icon } from '@/components/Icon'
import { loginPopup } from '@/components/LoginPopup'
import { showSharePopup } from '@/components/SharePopup'
import { theme } from '@/components/theme'
import { type SharedPage, type ShareScene, shareByWeChat } from '@/platform/weChat'
import { courseActiveShare } from '@/services/activity'
import { useDispatch, useSelector } from '@/store'
import { accent } from '../Block'
import { useLeadToApp } from '../useLeadToApp'
import { CAMPAIGN_PAGE } from './sharedPage'
import type { RedPacketRecord } from './useCampaign'

type RedPacketProps = {
  campaignId?: string
  received: RedPacketRecord['record']
  onShared: () => Promise<void>
}

/**
 * A user who shares the campaign gets one package for a tenth less. Only the apps offer this: a web page can't
 * find out whether she has shared it.
 */
export function RedPacket({ campaignId = '', received, onShared }: RedPacketProps) {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const leadToApp = useLeadToApp()

  async function share(page: SharedPage, scene: ShareScene) {
    const { answer } = await shareByWeChat(page, scene)
    if ((await answer) !== 0) throw { msg: '分享失败' }
    await dispatch(courseActiveShare({ shareId: campaignId, type: 'courseActive' }))
    await onShared()
  }

  function receive() {
    if (Platform.OS === 'web') leadToApp('红包仅限在Pelura App中分享领取')
    else if (isSignedIn) showSharePopup(() => CAMPAIGN_PAGE, { share })
    else loginPopup.askForLogin()
  }

  return (
    <View style={styles.packet}>
      <Icon name="gift" size={36} color="#FFE3A9" />
      <View style={styles.texts}>
        <Text style={styles.title}>9折红包</Text>
        <Text style={styles.text}>
          {Platform.OS === 'web' ? '在App中分享即可领取' : '领取成功后付款时抵扣'}
        </Text>
      </View>
      <Button
        size="mini"
        label={!received ? '--' : received.id ? '已领取' : '分享领取'}
        disabled={!received || !!received.id}
        borderRadius={16}
        style={styles.button}
        labelStyle={styles.label}
        onPress={receive}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  packet: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 14,
    borderRadius: 12,
    backgroundColor: accent,
  },
  texts: { flex: 1, minWidth: 0 },
  title: { ...theme.text.title, color: '#FFE3A9', fontWeight: 'bold' },
  text: { ...theme.text.small, color: theme.white },
  button: { minWidth: 68, borderWidth: 0, backgroundColor: '#FFE3A9' },
  label: { color: '#8A1F0B', fontWeight: 'bold' },
})
