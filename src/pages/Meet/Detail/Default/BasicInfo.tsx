import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Card } from '@/components/Card'
import { IconLine } from '@/components/IconLine'
import type { MeetJoinState } from '@/components/Meet/MeetJoinWrapper'
import { hasFee } from '@/components/Meet/status'
import { useDialog } from '@/components/Modal/dialog'
import { UploadVoucher } from '@/components/Order/UploadVoucher'
import { Price } from '@/components/Price'
import { TipInfo } from '@/components/TipInfo'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'

/** What a meeting is and costs, and what there is to do about its fee. */
export function BasicInfo({ meetInfo, meetingStatus, isPaySuccess, initData }: MeetJoinState) {
  const { id, meetName, money, startDate, location, content, joinStatus, errorMsg } = meetInfo
  const { showConfirm } = useDialog()
  const [isUploading, setUploading] = useState(false)
  const payTime = `${meetInfo.payStartDate} ~ ${meetInfo.payEndDate}`
  const upload = () => setUploading(true)

  function explain() {
    const title = errorMsg || '转账凭证照片不清晰'
    const answers = { cancelText: '稍后再说', okText: '重新上传', onOk: upload }
    showConfirm({ type: 'warn', title, ...answers })
  }

  function finish() {
    setUploading(false)
    toast.show('上传成功')
    initData()
  }
  const isDue = meetingStatus === 'JOIN_UPLOADING' || meetingStatus === 'JOIN_PAY_WAIT'

  return (
    <Card style={styles.card}>
      <View style={styles.head}>
        <Text role="heading" style={styles.name}>
          {meetName}
        </Text>
        {isPaySuccess && hasFee(meetInfo) ? (
          <Text style={styles.paid}>已缴费</Text>
        ) : (
          <Price money={money} />
        )}
      </View>
      <IconLine icon="clock" text={startDate && `时间：${startDate}`} />
      <IconLine icon="location" text={location && `地址：${location}`} />
      {meetingStatus === 'JOIN_PAY_NOT_START' && (
        <Tip msg={`支付尚未开始，请在（${payTime}）内完成支付。`} />
      )}
      {isDue && <Tip msg={`缴费时间：${payTime}`} />}
      {content && <Tip msg={content} />}
      {!isPaySuccess && joinStatus === 'JOIN_UPLOAD_VERIFY' && (
        <Tip msg="您的转账凭证正在审核中请耐心等待" btnText="重新上传" onPress={upload} />
      )}
      {!isPaySuccess && joinStatus === 'JOIN_UPLOAD_VERIFY_BACK' && (
        <Tip danger msg="您的转账凭证审核失败" btnText="查看原因" onPress={explain} />
      )}
      {isUploading && (
        <UploadVoucher id={id} onClose={() => setUploading(false)} onSuccess={finish} />
      )}
    </Card>
  )
}

const Tip = (props: Parameters<typeof TipInfo>[0]) => (
  <TipInfo isShowIcon style={styles.tip} blockStyle={styles.tipBar} {...props} />
)

const styles = StyleSheet.create({
  card: { gap: 8, marginVertical: 10, marginHorizontal: 7, padding: 14 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  name: { ...theme.text.large, flex: 1, minWidth: 0, color: theme.black, fontWeight: 'bold' },
  paid: { ...theme.text.normal, color: theme.slate },
  tip: { width: '100%' },
  tipBar: { minHeight: 30 },
})
