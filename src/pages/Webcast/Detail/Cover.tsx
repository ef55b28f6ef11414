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
import { type CoverMessage, messageFor } from './gates'
import { useCoverButton } from './useCoverButton'
import type { OpenedWebcast } from './useWebcast'

type CoverProps = {
  opened?: OpenedWebcast
  loading: NoticeProps
  meeting?: MeetInfo
  isFocused: boolean
}

/** Shown in place of the player. It says why there is no video, and offers a button that helps. */
export function Cover({ opened, loading, meeting, isFocused }: CoverProps) {
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const buttonFor = useCoverButton(opened, loading)
  const { webcast, gate, isNeedLogin } = opened ?? {}
  // If the login has expired, the server can't know whether the user has registered.
  const mustSignIn = !isSignedIn || isNeedLogin === 'Y'
  const goneMessage = isGone(loading.failure) ? GONE : undefined
  useShownFailure(webcast ? undefined : loading.failure)
  const message = webcast ? messageFor(webcast, gate, { mustSignIn, meeting }) : goneMessage
  const [text, action] = message ?? []

  return (
    <>
      <View>
        <WebcastCover pictures={webcast?.picUrl?.split(',').filter(Boolean)} />
        <HeaderShade />
        <View style={styles.middle} pointerEvents="box-none">
          {(text || !opened) && (
            <Card style={styles.message}>
              {text ? (
                <Message key={action} isSmall text={text} button={buttonFor(action)} />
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

const GONE: CoverMessage = ['直播不存在', 'list']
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
  message: { maxWidth: '90%', paddingVertical: 6, paddingHorizontal: 0 },
})
