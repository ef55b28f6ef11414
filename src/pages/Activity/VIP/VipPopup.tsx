import { useDialog } from '@/components/Modal/dialog'
import { VipAgreement } from '@/components/VipAgreement'
import { navigateByRoot } from '@/routes/rootNavigation'
import { getVipOrderInfo, getVipWxPayInfo } from '@/services/vip'
import { useDispatch } from '@/store'
import { PayPopup } from '../PayPopup'
import { useCampaignPay } from '../useCampaignPay'
import type { Offers } from './useVipOffers'

type VipPopupProps = {
  offers: Offers
  chosen: keyof Offers
  /** The group that the user belongs to. Without it, her purchase starts a new group. */
  groupId?: string
  onClose: () => void
  reload: () => Promise<void>
}

export function VipPopup({ offers, chosen, groupId, onClose, reload }: VipPopupProps) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const isGroup = chosen === 'group'

  const { submit, isBusy } = useCampaignPay(
    ({ name }) => ({
      type: 'VIP',
      id: 'YEAR',
      async getPayInfo() {
        const { docNo } = await dispatch(
          getVipOrderInfo({
            vipType: 'YEAR',
            isGroupon: isGroup ? 'Y' : 'N',
            payWay: 'tenPay',
            environment: 'APP_PAY',
            ...(isGroup && { grouponConfigId: name, ...(groupId && { grouponId: groupId }) }),
          }),
        )
        const payment = await dispatch(getVipWxPayInfo(docNo))
        onClose()
        return payment
      },
      onSuccess: () =>
        showAlert({
          type: 'ok',
          title: '成功',
          info: '购买成功，去看看我的会员',
          okText: '去查看',
          onOk: () => void navigateByRoot('Vip', { screen: 'Pay' }),
        }),
    }),
    reload,
  )

  const known = [offers.alone, offers.group].filter((one) => one !== undefined)
  const dict = known.map((one) => ({ ...one, disabled: one !== offers[chosen] }))
  return (
    <PayPopup
      dict={dict}
      active={offers[chosen]?.name ?? ''}
      isBusy={isBusy}
      onClose={onClose}
      onPress={submit}
    >
      <VipAgreement />
    </PayPopup>
  )
}
