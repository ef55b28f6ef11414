import dayjs from 'dayjs'
import { useRecord } from '@/hooks/useRecord'
import { getOrderDetail, type TransferVoucher, updateMeetOrder } from '@/services/order/orders'
import type { TransferVerifyStatus } from '@/services/payment'
import { useDispatch } from '@/store'
import { DatePicker } from '../Form/DatePicker'
import { FormField } from '../Form/FormField'
import { Input } from '../Form/Input'
import { useDraftForm } from '../Form/useDraftForm'
import { Notice } from '../Notice'
import { VoucherNotes, VoucherPicture } from './VoucherPicture'
import { VoucherForm, VoucherSheet } from './VoucherSheet'

type TransferVoucherFormProps = {
  /** The number of the order that was paid by bank transfer. */
  docNo: string
  verifyStatus?: TransferVerifyStatus
  onClose: () => void
  onSuccess: () => void
}

/** Sends the voucher of a bank transfer, or corrects one that was sent before. */
export function TransferVoucherForm({
  docNo,
  verifyStatus,
  onClose,
  onSuccess,
}: TransferVoucherFormProps) {
  const dispatch = useDispatch()
  const { record, ...loading } = useRecord(
    docNo,
    async () => (verifyStatus ? (await dispatch(getOrderDetail(docNo))).orderInfo : {}),
    '转账凭证加载失败',
  )

  async function save(voucher: TransferVoucher) {
    await dispatch(updateMeetOrder(docNo, voucher))
    onSuccess()
  }
  return (
    <VoucherSheet title="转账凭证" onClose={onClose}>
      {record ? (
        <VoucherFields docNo={docNo} voucher={record} onSubmit={save} />
      ) : (
        <Notice {...loading} />
      )}
    </VoucherSheet>
  )
}

type VoucherFieldsProps = {
  docNo: string
  voucher: TransferVoucher
  onSubmit: (voucher: TransferVoucher) => Promise<void>
}

function VoucherFields({ docNo, voucher, onSubmit }: VoucherFieldsProps) {
  const { transferUrl, transferDate, transferMoney, transferDco, company } = voucher
  const stored = {
    transferUrl,
    transferMoney,
    transferDco,
    company,
    transferDate: transferDate && dayjs(transferDate).format('YYYY-MM-DD'),
  }
  const form = useDraftForm(stored, `voucher-${docNo}`, { changesRecord: !!transferUrl })
  if (!form) return null
  return (
    <VoucherForm form={form} check={findMistakes} onSubmit={onSubmit}>
      <FormField name="transferUrl" component={VoucherPicture} label="转账凭证" />
      <VoucherNotes title="转账凭证上传须知" />
      <FormField
        name="transferDate"
        component={DatePicker}
        label="转账时间"
        placeholder="转账时间"
        required
        dateFormat="YYYY-MM-DD"
        displayFormat="YYYY/MM/DD"
      />
      <FormField
        name="transferMoney"
        component={Input}
        label="转账金额"
        placeholder="转账金额(单位：元)"
        required
        keyboardType="numeric"
      />
      <FormField
        name="transferDco"
        component={Input}
        label="转账单号"
        placeholder="转账单号"
        required
      />
      <FormField
        name="company"
        component={Input}
        label="转账单位"
        placeholder="转账单位"
        required
      />
    </VoucherForm>
  )
}

const REQUIRED = ['transferDate', 'transferMoney', 'transferDco', 'company'] as const

const findMistakes = (voucher: TransferVoucher) => ({
  transferUrl: voucher.transferUrl ? undefined : '转账凭证照片不能为空',
  ...Object.fromEntries(
    REQUIRED.filter((field) => !voucher[field]).map((field) => [field, '*必填信息不能为空']),
  ),
})
