import { StyleSheet, View } from 'react-native'
import { uploadJoinReceipt } from '@/services/meet/fee'
import { useDispatch } from '@/store'
import { FormField } from '../Form/FormField'
import { VoucherHeading, VoucherNotes, VoucherPicture } from './VoucherPicture'
import { VoucherForm, VoucherSheet } from './VoucherSheet'

type UploadVoucherProps = {
  /** The meeting. */
  id: string
  title?: string
  onClose: () => void
  onSuccess?: () => void
}

type Proof = { receipt?: string; studentProof?: string }

/**
 * Sends the receipt of a bank transfer for a meeting's fee and, for students, the proof of their status.
 * `useSheet` opens it:
 *
 *     {voucher.content && <UploadVoucher id={meet.id} onClose={voucher.close} onSuccess={reload} />}
 */
export function UploadVoucher({ id, title = '上传凭证', onClose, onSuccess }: UploadVoucherProps) {
  const dispatch = useDispatch()

  async function send({ receipt = '', studentProof }: Proof) {
    await dispatch(uploadJoinReceipt(receipt, id, studentProof))
    onSuccess?.()
  }
  return (
    <VoucherSheet title={title} onClose={onClose}>
      <VoucherForm<Proof>
        check={({ receipt }) => (receipt ? undefined : { receipt: '上传文件为空。' })}
        onSubmit={send}
      >
        <FormField name="receipt" component={VoucherPicture} label="转账回执" />
        <VoucherNotes title="转账回执上传须知" />
        <View style={styles.proof}>
          <VoucherHeading text="在校研究生则还需提供身份证明截图" />
          <FormField name="studentProof" component={VoucherPicture} label="身份证明" />
        </View>
      </VoucherForm>
    </VoucherSheet>
  )
}

const styles = StyleSheet.create({ proof: { marginTop: 16 } })
