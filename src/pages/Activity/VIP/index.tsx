import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { loginPopup } from '@/components/LoginPopup'
import { Notice } from '@/components/Notice'
import { showSharePopup } from '@/components/SharePopup'
import { TextButton } from '@/components/TextButton'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { useSharedPage } from '@/hooks/useSharedPage'
import type { ActivityScreens, ScreenProps } from '@/routes/routes'
import { useSelector } from '@/store'
import { accent, Banner, Block, gradient } from '../Block'
import { CampaignTabs } from '../CampaignTabs'
import { GroupInvitation } from './GroupInvitation'
import { groupPage } from './groupPage'
import { UserGroup } from './UserGroup'
import { type Offers, useVipOffers } from './useVipOffers'
import { VipPopup } from './VipPopup'

/** The membership for a year, with a discount for one user, and a larger one for a group of three. */
export function VIP({ navigation }: ScreenProps<ActivityScreens, 'VIP'>) {
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const { offers, price, groupPrice, group, reload } = useVipOffers()
  const [chosen, setChosen] = useState<keyof Offers>()
  const members = group.record?.grouponJoinList ?? []
  const page = offers?.group && group.record && groupPage(offers.group.name, members)
  useSharedPage(page ?? {})

  const buy = (kind: keyof Offers) => (isSignedIn ? setChosen(kind) : loginPopup.askForLogin())
  const invite = () =>
    page && showSharePopup(() => page, { head: <GroupInvitation members={members} /> })

  return (
    <LinearGradient colors={gradient} style={styles.page}>
      <ScrollView showsVerticalScrollIndicator={false}>
        <Banner title="会员拼团" text="全年会员限时打折" />
        <CampaignTabs current="vip" onPress={() => navigation.popTo('Home', { isTop: true })} />
        <Block title="Pelura全年会员">
          <Text style={styles.text}>
            单人购买 <Text style={styles.marked}>9折</Text>，三人拼团
          </Text>
          <UserGroup members={members} />
          {isSignedIn && !group.record ? (
            <Notice {...group} isSmall />
          ) : (
            <View style={styles.line}>
              <Text style={styles.text}>{members.length}人正在拼团，邀请好友来拼团</Text>
              {page && <TextButton type="primary" text="邀请" onPress={invite} />}
            </View>
          )}
          {offers ? (
            <>
              {offers.group ? (
                <Button
                  type="primary"
                  label={`拼团购买 ￥${offers.group.amount}`}
                  disabled={isSignedIn && !group.record}
                  style={styles.button}
                  onPress={() => buy('group')}
                />
              ) : (
                <Notice {...groupPrice} isSmall />
              )}
              <Button
                label={`单人购买 ${offers.alone.amount ? `￥${offers.alone.amount}` : '暂无优惠'}`}
                disabled={!offers.alone.amount}
                onPress={() => buy('alone')}
              />
            </>
          ) : (
            <Notice {...price} isSmall />
          )}
        </Block>
        <Block title="活动规则">
          <Text style={styles.rules}>{config.campaignRules}</Text>
        </Block>
        <View style={styles.end} />
      </ScrollView>
      {offers && chosen && (
        <VipPopup
          offers={offers}
          chosen={chosen}
          groupId={members[0]?.grouponId}
          onClose={() => setChosen(undefined)}
          reload={reload}
        />
      )}
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  text: { ...theme.text.normal, color: theme.black, textAlign: 'center' },
  marked: { color: accent, fontWeight: 'bold' },
  line: { flexDirection: 'row', justifyContent: 'center', alignItems: 'center', gap: 16 },
  button: { backgroundColor: accent },
  rules: { ...theme.text.small, lineHeight: 22, color: '#7A4A33' },
  end: { height: 30 },
})
