import { useEffect, useState } from 'react'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useSubmit } from '@/hooks/useSubmit'
import {
  closeCarrierPage,
  onCarrierAnswer,
  openCarrierPage,
  prepareCarrier,
} from '@/platform/carrier'
import { getPhoneWithToken, loginOrRegister } from '@/services/auth/signIn'
import { useDispatch } from '@/store'
import { Button } from '../Button'
import { showFailure } from '../Toast/toasts'

const FAILURE = '一键登录失败'

/** Signs in with the phone number of the SIM card. Hidden if the mobile carrier doesn't support that. */
export function OneClickLogin({ onSuccess }: { onSuccess?: () => void }) {
  const dispatch = useDispatch()
  const [isAvailable, setAvailable] = useState(false)

  const { submit: signIn } = useSubmit(async (token: string) => {
    // The server also receives the token in this request. The sign-in doesn't need the response.
    dispatch(getPhoneWithToken(token)).catch(() => {})
    try {
      await dispatch(loginOrRegister('', { accessTokenApp: token, loginWay: 4 }))
      onSuccess?.()
    } finally {
      closeCarrierPage()
    }
  }, FAILURE)
  const showRefusal = useStableCallback((msg?: string) => showFailure({ msg }, FAILURE))

  useEffect(() => {
    prepareCarrier().then(setAvailable)
    return onCarrierAnswer({ onToken: signIn, onRefusal: showRefusal })
  }, [signIn, showRefusal])

  return isAvailable ? (
    <Button
      label="手机号一键登录"
      onPress={() => openCarrierPage().catch((failure) => showFailure(failure, FAILURE))}
    />
  ) : null
}
