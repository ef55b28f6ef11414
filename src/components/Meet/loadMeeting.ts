import { getMeetInfo } from '@/services/meet/meeting'
import type { MeetInfo } from '@/services/meet/types'
import type { Thunk } from '@/services/request'
import { hasJustPaid } from '../Order/payments'

/** Loads a meeting as paid if this device knows of a payment that hasn't reached the server yet. */
export const loadMeeting =
  (id: string): Thunk<Promise<MeetInfo>> =>
  async (dispatch) => {
    const meeting = await dispatch(getMeetInfo(id))
    const { docNo, payStatus } = meeting
    const isOpen = !!docNo && payStatus === 'JOIN_PAY_WAIT'
    return isOpen && (await hasJustPaid({ docNo }))
      ? { ...meeting, payStatus: 'JOIN_PAY_OK' }
      : meeting
  }
