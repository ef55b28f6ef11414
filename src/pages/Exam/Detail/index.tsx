import { useEffect, useState } from 'react'
import { Button } from '@/components/Button'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { useLogin } from '@/hooks/useLogin'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useFlagSecure } from '@/platform/flagSecure'
import { startOver } from '@/routes/rootNavigation'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { openKeptPaper } from '../keptPaper'
import { useLeave } from '../useLeave'
import { HandedIn } from './HandedIn'
import { Paper } from './Paper'
import type { Outcome } from './useHandIn'
import { REFUSED, usePaper } from './usePaper'

/** A timed paper of a meeting, a course or a battle, for practice or for her licence. */
export function ExamDetail(props: ScreenProps<ExamScreens, 'ExamDetail'>) {
  const { params } = props.route
  const { record: opened, ...loading } = usePaper(params)
  const [outcome, setOutcome] = useState<Outcome>()
  const { showAlert } = useDialog()
  const leave = useLeave(params)
  useFlagSecure()
  // A paper begins as it opens, and whoever takes over the device has asked for none.
  useLogin({ onSignOut: () => startOver('Home') })

  const { failure } = loading
  const refusal = !opened && failure?.code === REFUSED ? failure?.msg : undefined
  const tellRefusal = useStableCallback(async (info: string) => {
    const { kept } = await openKeptPaper(params.id)
    // She has left or reloaded the page while the paper was on its way: that it is done is no error.
    const title = kept.wasSent || params.isFromHome ? '提示' : '错误'
    showAlert({ key: 'exam-outcome', type: 'warn', title, info, onOk: () => leave() })
  })
  useEffect(() => {
    if (refusal) tellRefusal(refusal)
  }, [refusal, tellRefusal])

  if (opened && outcome) return <HandedIn {...props} opened={opened} outcome={outcome} />
  if (opened) return <Paper {...props} opened={opened} onHandedIn={setOutcome} />
  return (
    <>
      <Notice {...loading} />
      {failure && <Button label="离开考场" style={{ margin: 20 }} onPress={() => leave()} />}
    </>
  )
}
