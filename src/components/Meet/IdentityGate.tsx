/*
 * Asks the server whether the user is invited, and shows the children once the answer is yes.
 * Until then, a notice stands in if the request got no answer, a loading footer if another page is
 * in front, and otherwise the identity check. Passing that check sets the record to true, which
 * reveals the children.
 */
import { useIsFocused } from '@react-navigation/native'
import type { ReactNode } from 'react'
import { isUnanswered } from '@/api/failure'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { checkWhiteUser } from '@/services/meet/registration'
import { useDispatch } from '@/store'
import { Header } from '../Header'
import { LoadingFooter } from '../LoadingFooter'
import { loginPopup } from '../LoginPopup'
import { Notice } from '../Notice'
import { IdentityCheck } from './IdentityCheck'

type IdentityGateProps = {
  /** The meeting. */
  id: string
  hasHeader: boolean
  children: ReactNode
}

/** Shows an exclusive meeting to invited users only. */
export function IdentityGate({ id, hasHeader, children }: IdentityGateProps) {
  const dispatch = useDispatch()
  const { goBack } = useNavigation()
  // If another page is open over the meeting, the user is only asked for her identity when she is back.
  const isFocused = useIsFocused()
  const {
    record: isInvited,
    change,
    ...loading
  } = useRecord(
    id,
    async (isInvited) => isInvited || dispatch(checkWhiteUser(id)),
    '专属会议，获取权限失败',
  )

  // `isInvited` is still not true here, so staying on the page would only bring the check up
  // again.
  function leave() {
    loginPopup.closeLoginPopup()
    goBack()
  }
  if (isInvited) return children
  // A refusal is an answer too: with `false`, she goes on to the identity check instead of the
  // notice.
  const isUnknown = isInvited === undefined && isUnanswered(loading.failure)
  return (
    <>
      {hasHeader && <Header title="会议详情" />}
      {isUnknown ? (
        <Notice {...loading} isSmall={!hasHeader} />
      ) : !isFocused ? (
        <LoadingFooter />
      ) : (
        <IdentityCheck
          id={id}
          tip="专属会议，请先进行身份认证"
          onLogined={() => change(true)}
          onClose={leave}
        />
      )}
    </>
  )
}
