import { useEffect, useState } from 'react'
import { Button } from '@/components/Button'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { useLoginChanges } from '@/hooks/useLoginChanges'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useFlagSecure } from '@/platform/flagSecure'
import { startOver } from '@/routes/rootNavigation'
import type { ExamScreens, ScreenProps } from '@/routes/routes'
import { openPaperDraft } from '../paperDraft'
import { useLeave } from '../useLeave'
import { HandedIn } from './HandedIn'
import { Paper } from './Paper'
import type { Outcome } from './useHandIn'
import { REFUSED, usePaper } from './usePaper'

/** A timed paper: a formal or a mock exam, or the questions of a meeting, a course or a battle. */
export function ExamDetail(props: ScreenProps<ExamScreens, 'ExamDetail'>) {
  const { params } = props.route
  const { record: opened, ...loading } = usePaper(params)
  const [outcome, setOutcome] = useState<Outcome>()
  const { showAlert } = useDialog()
  const leave = useLeave(params)
  useFlagSecure()
  // Opening a paper starts its time, so the next user of the device is led to Home instead.
  useLoginChanges({ onSignOut: () => startOver('Home') })

  const { isLoading, failure } = loading
  const isRefused = !opened && !isLoading && failure?.code === REFUSED
  const refusal = isRefused ? failure.msg : undefined
  const showRefusal = useStableCallback(async (info: string) => {
    const { kept } = await openPaperDraft(params.id)
    // If the user left or reloaded the page while the paper was being sent, a refusal is no error: the server
    // already has the paper.
    const title = kept.wasSent || params.isFromHome ? '提示' : '错误'
    showAlert({ key: 'exam-outcome', type: 'warn', title, info, onOk: () => leave() })
  })
  useEffect(() => {
    if (refusal) showRefusal(refusal)
  }, [refusal, showRefusal])

  if (opened && outcome) return <HandedIn {...props} opened={opened} outcome={outcome} />
  if (opened) return <Paper {...props} opened={opened} onHandedIn={setOutcome} />
  return (
    <>
      <Notice {...loading} />
      {failure && <Button label="离开考场" style={{ margin: 20 }} onPress={() => leave()} />}
    </>
  )
}
