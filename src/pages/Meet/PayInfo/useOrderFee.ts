import { loadMeeting } from '@/components/Meet/loadMeeting'
import { isPaid } from '@/components/Meet/status'
import { useNavigation } from '@/hooks/useNavigation'
import { useSubmit } from '@/hooks/useSubmit'
import { findUser } from '@/services/auth/account'
import type { MeetForOrder } from '@/services/meet/types'
import { addOrder, confirmOrder } from '@/services/order/orders'
import type { PayWay } from '@/services/payment'
import { useDispatch } from '@/store'

/**
 * Orders the fee of a meeting, and opens the order or, if the meeting offers invoices, the invoice form. If the
 * user has paid since the page was loaded, `reload` is called instead.
 */
export function useOrderFee(meetId: string, reload: () => Promise<void>, liveId?: string) {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()

  const { submit: orderFee, isBusy } = useSubmit(async (meet: MeetForOrder, payWay: PayWay) => {
    if (isPaid(await dispatch(loadMeeting(meetId)))) return reload()
    const { userName: joinName, cellPhone, email } = await dispatch(findUser())
    const { costDetail, hasTicketInfo, invoiceTypeLimit } = meet
    const { docNo } = await dispatch(confirmOrder({ costDetail, meetId, payWay }))
    if (hasTicketInfo === 'Y') {
      const params = { id: meetId, docNo, liveId, invoiceTypeLimit }
      navigate('Meet', { screen: 'AddInvoice', params })
      return
    }
    const receiver = { joinName, cellPhone, email }
    const invoice = { invoiceType: '1' }
    const order = await dispatch(addOrder({ docNo, meetId, receiver, invoice }))
    navigate('Meet', { screen: 'ConfirmOrder', params: { id: order.docNo, liveId } })
  }, '下单失败')

  return { orderFee, isBusy }
}
