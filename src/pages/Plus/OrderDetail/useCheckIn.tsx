import { useState } from 'react'
import { Platform } from 'react-native'
import { asFailure } from '@/api/failure'
import { useDialog } from '@/components/Modal/dialog'
import { PermissionOverlay } from '@/components/PermissionNotice'
import { useLocation } from '@/hooks/useLocation'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { hasMicrophone } from '@/platform/microphone'
import type { CurrentPosition } from '@/services/location'
import { changeOrderStatus } from '@/services/plus/orders'
import { requestMicPermission } from '../Recording'
import { askReason } from './reasonDialog'
import type { Move } from './useOrder'

const FAILED = '操作失败，请稍后重试'
const TOO_FAR = 1

/** `getLocation` returns a text if it fails. That text isn't a place, so the server doesn't get it. */
const placeOf = (found: CurrentPosition | string) =>
  typeof found === 'string'
    ? {}
    : {
        nurseLocation: found.formattedAddress,
        latitude: found.latitude || undefined,
        longitude: found.longitude || undefined,
      }

/**
 * Checks the nurse in at the patient's home, which begins the visit. If the server finds that she is too far
 * away, she can check in with a reason.
 */
export function useCheckIn(id: string, move: Move) {
  const { getLocation } = useLocation()
  const { isFocused } = useNavigation()
  const { showConfirm } = useDialog()
  const [isAsking, setAsking] = useState(false)

  async function mayRecord() {
    if (await hasMicrophone()) return true
    setAsking(true)
    return requestMicPermission().finally(() => setAsking(false))
  }

  async function arrive(place: ReturnType<typeof placeOf>, forcedArrival = '') {
    const isArrive = forcedArrival ? 'N' : 'Y'
    await move(
      'ARRIVE',
      changeOrderStatus({ id, serviceStatus: 'ARRIVE', ...place, isArrive, forcedArrival }),
    )
  }
  const { submit: force } = useSubmit(arrive, FAILED)

  const arrival = useSubmit(async (place: ReturnType<typeof placeOf>) => {
    try {
      await arrive(place)
    } catch (reason) {
      const { code, msg } = asFailure(reason)
      if (code !== TOO_FAR || !isFocused()) throw reason
      askReason({
        title: '提示',
        info: msg,
        placeholder: '请输入强制到达原因',
        okText: '强制到达',
        missing: '请填写强制到达原因！',
        onOk: (forcedArrival) => force(place, forcedArrival),
      })
    }
  }, FAILED)

  const preparation = useSubmit(async () => {
    const place = placeOf(await getLocation())
    // The nurse may have left the page by now: the question would seem to be about another visit.
    if (!(await mayRecord()) || !isFocused()) return
    const onOk = () => void arrival.submit(place)
    showConfirm({ type: 'warn', title: '提示', info: QUESTION, onOk })
  }, FAILED)

  return {
    checkIn: preparation.submit,
    isBusy: preparation.isBusy || arrival.isBusy,
    notice: (
      <PermissionOverlay
        isShow={isAsking}
        type="warn"
        title="Pelura申请麦克风权限"
        msg="Pelura需要申请麦克风权限来进行服务过程实时录音，以保障服务质量与双方权益"
      />
    ),
  }
}

const QUESTION =
  Platform.OS === 'web'
    ? '确定到达？'
    : '确定到达？为保障服务质量与您的权益，本次服务过程将进行录音。请您在服务结束前，不要关闭或离开当前页面，以免录音中断'
