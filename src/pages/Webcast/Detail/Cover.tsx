import { StyleSheet, View } from 'react-native'
import { isGone } from '@/api/failure'
import { Card } from '@/components/Card'
import { bannerHeight, Carousel } from '@/components/Carousel'
import { HeaderShade } from '@/components/Header/HeaderShade'
import { MeetBanner } from '@/components/Meet/MeetBanner'
import { Message, Notice, type NoticeProps } from '@/components/Notice'
import { Photo } from '@/components/Photo'
import { useShownFailure } from '@/components/shownFailures'
import { usePageWidth } from '@/hooks/usePageWidth'
import type { MeetInfo } from '@/services/meet/types'
import { useSelector } from '@/store'
import { CountDown } from './CountDown'
import { type Word, wordFor } from './gates'
import { useWayOn } from './useWayOn'
import type { OpenedWebcast } from './useWebcast'

type CoverProps = {
  opened?: OpenedWebcast
  loading: NoticeProps
  meeting?: MeetInfo
  isFocused: boolean
}

/** Stands in the place of the player, and says why, and what to do about it. */
export function Cover({ opened, loading, meeting, isFocused }: CoverProps) {
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const buttonFor = useWayOn(opened, loading)
  const { webcast, gate, isNeedLogin } = opened ?? {}
  // Of a registration the platform knows nothing while her login has lapsed.
  const mustSignIn = !isSignedIn || isNeedLogin === 'Y'
  const absence = isGone(loading.failure) ? GONE : undefined
  useShownFailure(webcast ? undefined : loading.failure)
  const word = webcast ? wordFor(webcast, gate, { mustSignIn, meeting }) : absence
  const [text, wayOn] = word ?? []

  return (
    <>
      <View>
        <WebcastCover pictures={webcast?.picUrl?.split(',').filter(Boolean)} />
        <HeaderShade />
        <View style={styles.middle} pointerEvents="box-none">
          {(text || !opened) && (
            <Card style={styles.word}>
              {text ? (
                <Message isSmall text={text} button={buttonFor(wayOn)} />
              ) : (
                <Notice isSmall {...loading} />
              )}
            </Card>
          )}
        </View>
      </View>
      {webcast && isFocused && <CountDown webcast={webcast} onTimeout={loading.reload} />}
    </>
  )
}

const GONE: Word = ['直播不存在', 'list']
const FIVE_SECONDS = 5000

function WebcastCover({ pictures = [] }: { pictures?: string[] }) {
  const width = usePageWidth()
  const height = bannerHeight(width)
  if (!pictures.length) return <MeetBanner />
  return (
    <Carousel
      items={pictures}
      keyOf={(src) => src}
      renderItem={(src) => <Photo src={src} style={{ width, height }} />}
      width={width}
      height={height}
      interval={FIVE_SECONDS}
      hasDots={false}
    />
  )
}

const styles = StyleSheet.create({
  middle: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  word: { maxWidth: '90%', paddingVertical: 6, paddingHorizontal: 0 },
})
