import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import { doesScreenTurn } from '@/platform/fullScreen'
import { recordLiveSign } from '@/services/live/webcasts'
import { useDispatch, useSelector } from '@/store'
import { Button } from '../../Button'
import { Card } from '../../Card'
import { Icon } from '../../Icon'
import { closePanel, showPanel } from '../../Modal/panels'
import { theme } from '../../theme'
import type { Player } from '../usePlayer'
import { ConfirmModal } from './ConfirmModal'
import { dueTime, type SignIn, useSecondsUntil } from './due'

type ForceWatchProps = {
  player: Player
  fullScreen: boolean
  isBarUp: boolean
  onExitFullScreen: () => void
}

const PANEL = 'live-sign-in'
/** In the last seconds before a sign-in falls due, the viewer can do it in passing. */
const REMINDER = 15

/** Stops a webcast that counts its viewers whenever they have to sign in again. */
export function ForceWatch({ player, fullScreen, isBarUp, onExitFullScreen }: ForceWatchProps) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const current = useSelector(({ live }) => live.liveInfo.liveInfoModel)
  const [webcast, setWebcast] = useState(current)
  // There is none for a moment when the page loads again.
  if (current && current !== webcast) setWebcast(current)
  const userName = useSelector(({ auth }) => auth.userInfo.userName)
  const [latest, setLatest] = useState<SignIn>()
  const secondsLeft = useSecondsUntil(dueTime(webcast, latest))
  const isDue = secondsLeft <= 0
  const isPlaying = !player.isPaused

  async function sign(signName: string): Promise<SignIn> {
    const liveId = webcast?.id ?? ''
    await dispatch(recordLiveSign({ liveId, signName }))
    // Not the server's time: this device may have another one, and would ask again at once.
    return { liveId, time: Date.now() }
  }
  const { submit, isBusy } = useSubmit(
    async () => setLatest(await sign(userName || '默认签到')),
    '签到失败！',
  )

  const setPaused = useStableCallback(player.setPaused)
  const ask = useStableCallback(() => {
    // The form stands upright, and so must the video behind it.
    if (fullScreen && !doesScreenTurn) onExitFullScreen()
    const leave = () => closePanel(PANEL, goBack)
    const content = <ConfirmModal onSign={sign} onDone={setLatest} onLeave={leave} />
    showPanel({ key: PANEL, place: 'bottom', label: '签到', content })
  })

  useEffect(() => {
    if (!isDue) return
    ask()
    return () => {
      closePanel(PANEL)
      setPaused(false)
    }
  }, [isDue, ask, setPaused])

  useEffect(() => {
    if (isDue && isPlaying) setPaused(true)
  }, [isDue, isPlaying, setPaused])

  if (isDue || !isPlaying || secondsLeft > REMINDER) return null
  const barHeight = !fullScreen ? 20 : player.canSeek ? 80 : 40
  const place = { left: fullScreen ? 90 : 25, bottom: 20 + (isBarUp ? barHeight : 0) }
  return (
    <Card style={[styles.card, place]}>
      <Icon name="clock" color={theme.primaryColor} />
      <View style={styles.texts}>
        <Text style={styles.title}>签到提醒</Text>
        <Text style={styles.info}>
          距离签到还有<Text style={styles.seconds}>{secondsLeft}</Text>s
        </Text>
      </View>
      <Button
        type="primary"
        size="mini"
        label="静默签到"
        loading={isBusy}
        disabled={isBusy}
        onPress={submit}
      />
    </Card>
  )
}

const styles = StyleSheet.create({
  card: {
    position: 'absolute',
    width: 230,
    height: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 0,
    paddingHorizontal: 10,
  },
  texts: { flex: 1 },
  title: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  info: { ...theme.text.tiny, color: theme.slate },
  seconds: { color: theme.primaryColor },
})
