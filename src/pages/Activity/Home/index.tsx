import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { config } from '@/config'
import { useSharedPage } from '@/hooks/useSharedPage'
import { nextFrame } from '@/platform/nextFrame'
import type { ActivityScreens, ScreenProps } from '@/routes/routes'
import { Banner, Block, gradient } from '../Block'
import { CampaignTabs } from '../CampaignTabs'
import { CoursePackage } from './CoursePackage'
import { ExchangeBanner } from './ExchangeBanner'
import { PackagePopup } from './PackagePopup'
import { RedPacket } from './RedPacket'
import { CAMPAIGN_PAGE } from './sharedPage'
import { TopCourses } from './TopCourses'
import { useCampaign } from './useCampaign'
import { VipActivity } from './VipActivity'

/** The course packages of the campaign, and a red packet with a discount. */
export function Home({ route, navigation }: ScreenProps<ActivityScreens, 'Home'>) {
  const isTop = route.params?.isTop
  const page = useRef<ScrollView>(null)
  const { campaign, redPacket, credits = 0, ...loading } = useCampaign()
  /** The `name` of the package that the user is about to buy. */
  const [chosen, setChosen] = useState<string>()
  useSharedPage(CAMPAIGN_PAGE)

  useEffect(() => {
    if (!isTop) return
    // In a browser, a page can't scroll before it is visible.
    nextFrame().then(() => {
      page.current?.scrollTo({ y: 0, animated: false })
      navigation.setParams({ isTop: undefined })
    })
  }, [isTop, navigation])

  return (
    <LinearGradient colors={gradient} style={styles.page}>
      <ScrollView ref={page} showsVerticalScrollIndicator={false}>
        <Banner title="Pelura双十一" text="护理课程大放送" />
        <CampaignTabs current="courses" onPress={() => page.current?.scrollToEnd()} />
        {campaign?.packages.length ? (
          <Block title="先领红包，再买课包">
            <RedPacket
              campaignId={campaign.id}
              received={redPacket.record}
              onShared={loading.reload}
            />
            <CoursePackage packages={campaign.packages} onChoose={setChosen} />
          </Block>
        ) : (
          <Block>
            <View style={!campaign && styles.missing}>
              <Notice {...loading} gone="活动已结束，感谢您的参与" isSmall />
            </View>
          </Block>
        )}
        {credits > 0 && <ExchangeBanner count={credits} />}
        <Block title="活动规则">
          <Text style={styles.rules}>{config.campaignRules}</Text>
        </Block>
        <TopCourses />
        <VipActivity />
        <View style={styles.end} />
      </ScrollView>
      {campaign && chosen && (
        <PackagePopup
          packages={campaign.packages}
          redPacket={redPacket}
          active={chosen}
          onClose={() => setChosen(undefined)}
          reload={loading.reload}
        />
      )}
    </LinearGradient>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // About as high as the packages, so that what follows hardly moves when they arrive.
  missing: { minHeight: 338, justifyContent: 'center' },
  rules: { ...theme.text.small, lineHeight: 22, color: '#7A4A33' },
  end: { height: 30 },
})
