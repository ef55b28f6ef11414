import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { Cell } from '@/components/Cell'
import { useDialog } from '@/components/Modal/dialog'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import { getNurseCertificationInfo, readNurseInfo } from '@/services/plus/certification'
import { useDispatch, useSelector } from '@/store'
import { EarnedNotice } from '../EarnedNotice'
import { type Earned, isComplete, totalOf, useEarned } from '../earnings'
import { useSettle } from './useSettle'

/** The nurse withdraws her whole income to her bank account. */
export function Withdrawal() {
  const dispatch = useDispatch()
  const { navigate, goBack } = useNavigation()
  const { showConfirm } = useDialog()
  const { bankCard: account } = readNurseInfo(useSelector(({ plus }) => plus.info))
  // `useNurse` has loaded the account, and repeats that if the network loses it. This refreshes it.
  useRecord('account', () => dispatch(getNurseCertificationInfo()), undefined, { asksOnce: true })
  const income = useEarned()
  const settle = useSettle()
  const total = (!income.isLoading && totalOf(income.earned)) || '--'
  const hasAccount = Object.keys(account).length > 0
  const lastFour = account.bankCard?.slice(-4) ?? ''

  const { submit } = useSubmit(async (earned: Earned) => {
    try {
      await settle(earned)
    } finally {
      income.reload()
    }
    toast.show('提现申请已提交，等待审核')
    goBack()
  }, '提现申请提交失败')

  function confirm() {
    // An amount that arrives while the dialog is open isn't part of what the nurse agrees to.
    const { earned } = income
    if (!hasAccount) return toast.show('请先添加提现账号')
    if (!(Number(total) > 0)) return toast.show('请输入有效的提现金额')
    showConfirm({
      title: '提现确认',
      extra: (
        <Text style={styles.question}>
          确认提现 <Text style={styles.amount}>{total}元</Text> 至{account.bankName || '提现账号'}
          （尾号 <Text style={styles.bold}>{lastFour || '----'}</Text>）吗？
        </Text>
      ),
      // Also closes the dialog after a failure: `submit` has shown it, and the amount may have changed.
      onOk: () => submit(earned).then(() => true),
    })
  }

  return (
    <View style={styles.page}>
      <View style={styles.account}>
        <Cell
          title="提现账号"
          info={hasAccount ? `${account.bankName ?? ''} ${lastFour}` : '请添加'}
          onPress={() => navigate('Plus', { screen: 'AddAccount' })}
        />
      </View>
      <Card style={styles.card}>
        <Text style={styles.text}>提现金额</Text>
        <Text style={styles.sum}>¥ {total}</Text>
        <View style={styles.line}>
          {isComplete(income.earned) ? (
            <Text style={styles.text}>可提现金额 ¥{total}</Text>
          ) : (
            <EarnedNotice {...income} />
          )}
        </View>
      </Card>
      <Button type="primary" label="确认提现" disabled={income.isLoading} onPress={confirm} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { gap: 16, padding: 20 },
  account: { borderRadius: 12, overflow: 'hidden' },
  card: { gap: 8 },
  text: { ...theme.text.normal, color: theme.slate },
  // As high as the notice, so that the button below doesn't move.
  line: { minHeight: 44, justifyContent: 'center' },
  sum: { ...theme.text.huge, color: theme.black, fontWeight: 'bold' },
  question: { ...theme.text.normal, color: theme.slate, textAlign: 'center' },
  amount: { color: theme.red, fontWeight: 'bold' },
  bold: { fontWeight: 'bold' },
})
