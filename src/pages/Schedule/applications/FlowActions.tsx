/*
 * Offers an approver the buttons to reject or accept an application, and an applicant those to
 * withdraw or share it. The kind of application selects the requests from `flows`. A success shows
 * a toast and leaves the page, while a failure first announces outdated data and then goes on to
 * `useSubmit`. While either request runs, both buttons are disabled.
 */
import { StyleSheet } from 'react-native'
import { isGone } from '@/api/failure'
import { Button } from '@/components/Button'
import { showSharePopup } from '@/components/SharePopup'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { useDispatch } from '@/store'
import { eventBus } from '@/utils/eventBus'
import { type ApplicationKind, flows, sharedPage } from './flow'

export type FlowActionsProps = {
  id: number
  type: ApplicationKind
  title: string
  reason?: string
  /** The user's role. Without one, she can only read the application. */
  viewer?: 'approver' | 'applicant'
}

/** The buttons of an application that waits for a decision. */
export function FlowActions({ id, type, title, reason, viewer }: FlowActionsProps) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  const { decide, withdraw } = flows[type]

  /**
   * The page may be out of date: a colleague may have decided, or this request may have succeeded although its
   * response was lost.
   */
  function reloadAfterFailure(failure: unknown): never {
    eventBus.emit('@outdated')
    if (isGone(failure)) goBack()
    // Throwing again keeps the lines after the `await` from running, so no success toast follows a
    // failed request.
    throw failure
  }

  const decision = useSubmit(async (adminVerifyStatus: 'Y' | 'N') => {
    await dispatch(decide({ id, adminVerifyStatus })).catch(reloadAfterFailure)
    toast.show(adminVerifyStatus === 'Y' ? '审核通过！' : '审核驳回！')
    goBack()
  }, '审核失败')

  const withdrawal = useSubmit(async () => {
    await dispatch(withdraw({ id })).catch(reloadAfterFailure)
    toast.show('撤回成功！')
    goBack()
  }, '撤回失败')

  const share = () => showSharePopup(() => sharedPage(type, id, title, reason))

  // This exit has to stay below the hooks, because React needs them to run in the same order on
  // each render.
  if (!viewer) return null
  const isBusy = decision.isBusy || withdrawal.isBusy
  // `busyWith` holds the arguments of the running submission, so only the pressed one of the two
  // decision buttons shows progress. The left entry is spread into `Button` and the right one into
  // `SubmitBar`, hence the different prop names.
  const [left, right] =
    viewer === 'approver'
      ? [
          {
            label: '驳回',
            loading: decision.busyWith?.[0] === 'N',
            onPress: () => void decision.submit('N'),
          },
          {
            label: '同意',
            isBusy: decision.busyWith?.[0] === 'Y',
            submit: () => void decision.submit('Y'),
          },
        ]
      : [
          {
            label: '撤回',
            loading: withdrawal.isBusy,
            onPress: () => void withdrawal.submit(),
          },
          { label: '分享', submit: share },
        ]
  return (
    <SubmitBar {...right} isDisabled={isBusy}>
      <Button {...left} disabled={isBusy} style={styles.button} />
    </SubmitBar>
  )
}

const styles = StyleSheet.create({ button: { flex: 1 } })
