import { useEffect } from 'react'
import { toast } from '@/components/Toast/toasts'
import { useRecord } from '@/hooks/useRecord'
import { changeCareOrder, getOrderDetail, hasEnded } from '@/services/plus/orders'
import type { CareOrder, ServiceStatus } from '@/services/plus/types'
import type { RequestAction } from '@/services/request'
import { useDispatch } from '@/store'
import { startRealtimeAudio, stopRealtimeAudio } from '../Recording'

/** Loads a care order. `move` changes its status. */
export function useOrder(id: string) {
  const dispatch = useDispatch()
  const { record, change, ...loading } = useRecord(
    id,
    () => dispatch(getOrderDetail(id)),
    '订单加载失败',
  )
  useRecording(id, record)

  /** Resolves once the server has accepted the change. The order then loads again in the background. */
  async function move(serviceStatus: ServiceStatus, request: RequestAction<unknown>) {
    try {
      await dispatch(changeCareOrder(id, request, { serviceStatus }))
      // The nurse has arrived at this patient. So the recording of any other visit ends.
      if (serviceStatus === 'ARRIVE') startRealtimeAudio({ orderId: id, takesOver: true })
      if (hasEnded({ serviceStatus })) stopRealtimeAudio({ orderId: id })
      if (record) change({ ...record, serviceStatus })
      // This is a toast, because the nurse may have closed the dialog or left the page by now.
      toast.show(outcomeOf(serviceStatus, record))
    } finally {
      loading.reload()
    }
  }
  return { order: record, move, ...loading }
}

function outcomeOf(serviceStatus: ServiceStatus, before: CareOrder = {}) {
  if (serviceStatus === 'CONFIRM') return '接单成功'
  if (serviceStatus === 'ARRIVE') return '签到成功'
  return before.serviceStatus === 'WAIT' ? '已拒绝接单' : '终止服务成功'
}

export type Move = ReturnType<typeof useOrder>['move']

/** Records the visit as long as it lasts, even if this page is opened in the middle of it. */
function useRecording(orderId: string, { serviceStatus }: CareOrder = {}) {
  useEffect(() => {
    let isShown = true
    const showOnError = (text: string) => (result: { error?: unknown }) => {
      if (result.error && isShown) toast.show(text)
    }
    if (serviceStatus === 'ARRIVE') startRealtimeAudio({ orderId }).then(showOnError(NOT_STARTED))
    if (hasEnded({ serviceStatus })) {
      const outcome = serviceStatus === 'REJECT' ? '终止服务成功' : '订单已完成'
      stopRealtimeAudio({ orderId }).then(showOnError(`${outcome}，但实时录音停止失败，请稍后重试`))
    }
    return () => {
      isShown = false
    }
  }, [orderId, serviceStatus])
}

const NOT_STARTED = '实时录音启动失败，请检查网络或麦克风权限'
