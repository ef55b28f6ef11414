import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { agreeToPay } from '@/components/Order/agreeToPay'
import { navigateByRoot } from '@/routes/rootNavigation'
import { getCourseOrderInfo, getCourseWxPayInfo } from '@/services/course/purchase'
import { useDispatch } from '@/store'
import { PayPopup } from '../PayPopup'
import { useCampaignPay } from '../useCampaignPay'
import type { Campaign, RedPacketRecord } from './useCampaign'

type PackagePopupProps = {
  packages: Campaign['packages']
  redPacket: RedPacketRecord
  active: string
  onClose: () => void
  /** Called after each attempt to pay, because a payment may succeed although its response is lost. */
  reload: () => Promise<void>
}

export function PackagePopup({
  packages,
  redPacket: { record: redPacket, ...loading },
  active,
  onClose,
  reload,
}: PackagePopupProps) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const coupon = redPacket?.isDelete === 'N' ? redPacket.id : undefined

  const { submit, isBusy } = useCampaignPay(
    ({ name }, spendsCoupon) => ({
      type: 'COURSE',
      // The device remembers payments by this id. Without the prefix, a course could have the same one.
      id: `package ${name}`,
      async getPayInfo() {
        const order = await dispatch(
          getCourseOrderInfo({
            courseFid: name,
            payWay: 'tenPay',
            payType: 2,
            environment: 'APP_PAY',
            ...(spendsCoupon && { userShareId: coupon }),
          }),
        )
        const { docNo } = await agreeToPay(order)
        const payment = await dispatch(getCourseWxPayInfo(docNo))
        onClose()
        return payment
      },
      onSuccess: () =>
        showAlert({
          type: 'ok',
          title: '成功',
          info: '购买成功，去兑换课程',
          okText: '去兑换',
          onOk: () => void navigateByRoot('Activity', { screen: 'Exchange' }),
        }),
    }),
    reload,
  )

  return (
    <PayPopup
      dict={packages}
      active={active}
      hasCoupon={!!coupon}
      isBusy={isBusy}
      onClose={onClose}
      onPress={submit}
    >
      {!redPacket && <Notice {...loading} isSmall />}
    </PayPopup>
  )
}
