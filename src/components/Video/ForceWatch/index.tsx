import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useNavigation } from '@/hooks/useNavigation'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import { doesScreenTurn } from '@/platform/fullScreen'
import { findUser } from '@/services/auth/account'
import { recordLiveSign } from '@/services/live/webcasts'
import { useDispatch, useSelector } from '@/store'
import { Button } from '../../Button'
import { Card } from '../../Card'
import { Icon } from '../../Icon'
import { closePanel, showPanel } from '../../Modal/panels'
import { theme } from '../../theme'
import type { Player } from '../usePlayer'
import { ConfirmModal } from './ConfirmModal'
import { type CheckIn, dueTime, useSecondsUntil } from './due'

type ForceWatchProps = {
  player: Player
  fullScreen: boolean
  areBarsShown: boolean
  onExitFullScreen: () => void
}

const PANEL = 'live-sign-in'
/** In the last seconds before a check-in is due, the viewer can check in while the video plays on. */
const REMINDER = 15

/** Stops a webcast whenever its viewer has to check in ("签到"). */
export function ForceWatch({
  player,
  fullScreen,
  areBarsShown,
  onExitFullScreen,
}: ForceWatchProps) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const current = useSelector(({ live }) => live.liveInfo.liveInfoModel)
  const [webcast, setWebcast] = useState(current)
  // While the page loads again, the store has no webcast for a moment.
  if (current && current !== webcast) setWebcast(current)
  const [latest, setLatest] = useState<CheckIn>()
  const secondsLeft = useSecondsUntil(dueTime(webcast, latest))
  const isDue = secondsLeft <= 0
  const isPlaying = !player.isPaused

  async function checkIn(signName: string): Promise<CheckIn> {
    const liveId = webcast?.id ?? ''
    await dispatch(recordLiveSign({ liveId, signName }))
    // Uses the device's own time: if the server's clock is behind, the viewer would be asked again at once.
    return { liveId, time: Date.now() }
  }
  const { submit, isBusy } = useSubmit(async () => {
    const { userName } = await dispatch(findUser())
    setLatest(await checkIn(userName || '默认签到'))
  }, '签到失败！')

  const setPaused = useStableCallback(player.setPaused)
  const showForm = useStableCallback(() => {
    // A rotated video has to leave full screen, since the form isn't rotated.
    if (fullScreen && !doesScreenTurn) onExitFullScreen()
    const leave = () => closePanel(PANEL, goBack)
    const content = <ConfirmModal onCheckIn={checkIn} onDone={setLatest} onLeave={leave} />
    showPanel({ key: PANEL, place: 'bottom', label: '签到', content })
  })

  useEffect(() => {
    if (!isDue) return
    showForm()
    return () => {
      closePanel(PANEL)
      setPaused(false)
    }
  }, [isDue, showForm, setPaused])

  useEffect(() => {
    if (isDue && isPlaying) setPaused(true)
  }, [isDue, isPlaying, setPaused])

  if (isDue || !isPlaying || secondsLeft > REMINDER) return null
  const barHeight = !fullScreen ? 20 : player.canSeek ? 80 : 40
  const place = { left: fullScreen ? 90 : 25, bottom: 20 + (areBarsShown ? barHeight : 0) }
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
