import { StyleSheet, View } from 'react-native'
import { Carousel } from '@/components/Carousel'
import { GuideBanner, LoadedBanner } from '@/components/GuideBanner'
import { Banner } from '@/components/GuideBanner/Banner'
import { theme } from '@/components/theme'
import { usePageWidth } from '@/hooks/usePageWidth'

const BANNERS = ['share', 'guide'] as const

export function Banners({ onShare }: { onShare: () => void }) {
  const width = usePageWidth()
  return (
    <View style={styles.place}>
      <Carousel
        items={BANNERS}
        keyOf={(banner) => banner}
        width={width}
        interval={5000}
        hasDots={false}
        renderItem={(banner, isCopy) =>
          banner === 'share' ? (
            <ShareBanner onPress={onShare} />
          ) : isCopy ? (
            <LoadedBanner style={styles.banner} />
          ) : (
            <GuideBanner style={styles.banner} />
          )
        }
      />
    </View>
  )
}

const ShareBanner = ({ onPress }: { onPress: () => void }) => (
  <Banner
    role="button"
    icon="gift"
    text="分享好友，免费解锁优质课程"
    color={theme.white}
    background={['#4A8BD6', '#00B3BA']}
    style={styles.banner}
    onPress={onPress}
  />
)

const styles = StyleSheet.create({
  place: { backgroundColor: theme.white },
  banner: { marginHorizontal: 20 },
})
