import { StyleSheet } from 'react-native'
import { Button } from '@/components/Button'
import { Empty } from '@/components/Empty'

type UnsentProps = {
  isBusy: boolean
  /** Why the last attempt to send the paper failed. */
  message: string
  isSentAutomatically: boolean
  onSubmit: () => void
}

/** Shown instead of the questions while the paper is being sent, and when the user may no longer answer. */
export function Unsent({ isBusy, message, isSentAutomatically, onSubmit }: UnsentProps) {
  const reason = message && `：${message}`
  const next = isSentAutomatically ? '答案已保存在本机，稍后会自动重新提交' : '答案已保存在本机'
  return (
    <Empty text={isBusy ? '正在交卷' : `考试已结束，试卷还没有提交${reason}\n${next}`}>
      <Button
        type="primary"
        label="立即交卷"
        loading={isBusy}
        disabled={isBusy}
        style={styles.button}
        onPress={onSubmit}
      />
    </Empty>
  )
}

const styles = StyleSheet.create({ button: { minWidth: 160, marginTop: 12 } })
