/*
 * Shows the state of the deposit and lets the user pay it. `useDeposit` supplies the data and
 * `pay`, and `state` picks the texts, the picture and the controls. The pay button runs `begin`,
 * which checks the answers that came with the deposit: if they pass, it pays at once, and
 * otherwise it opens `AddressSheet`, whose confirmation pays with the typed answers.
 */
import { ScrollView, StyleSheet, Text } from 'react-native'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { findMistakes } from '@/components/Form/schema/rules'
import { GradientBackground } from '@/components/GradientBackground'
import { Icon } from '@/components/Icon'
import { Picture } from '@/components/Icon/Picture'
import { useSheet } from '@/components/Modal/useSheet'
import { Notice } from '@/components/Notice'
import { theme } from '@/components/theme'
import { useSubmit } from '@/hooks/useSubmit'
import { AddressSheet } from './AddressSheet'
import { formatPayTime } from './formatPayTime'
import { useDeposit } from './useDeposit'

/** The deposit for the service pack: the equipment that a home-care nurse takes to her patients. */
export default function PlatformService() {
  const { deposit, pay, ...loading } = useDeposit()
  const address = useSheet()
  const { submit: begin, isBusy } = useSubmit(async () => {
    // The hook has to be called before the early return below, so the deposit can still be missing
    // in this callback.
    if (!deposit) return
    // These are the same schema and check that the sheet uses, so an address that passes here
    // spares the user the sheet.
    const mistakes = await findMistakes(deposit.schema, deposit.answers)
    // A key alone doesn't count as a mistake, only a truthy value does: `{ cellPhone: undefined }`
    // still leads to the payment.
    if (Object.values(mistakes).some(Boolean)) address.open(true)
    else await pay(deposit.answers)
  }, '支付失败，请重试')
  if (!deposit) return <Notice {...loading} />

  const { status, schema, answers, state } = deposit
  // Blank parts are dropped and the rest appear in this order, one line each. If nothing is left,
  // the address card is hidden.
  const place = [answers.joinName, answers.cellPhone, answers.remarks].filter(Boolean)
  // All three entries are built on each render before `[state]` picks one. `formatPayTime`
  // therefore also runs for an unpaid deposit, where it turns an `undefined` date into an empty
  // text.
  const { title, text } = {
    unpaid: { title: '服务包押金', text: '为保障服务质量，需缴纳押金' },
    reported: { title: '支付成功', text: '支付结果确认中，请稍后查看' },
    paid: { title: '押金已支付', text: `支付时间：${formatPayTime(status.payDate)}` },
  }[state]

  // An unpaid deposit offers the payment and a reported one a refresh, because its confirmation is
  // still to come. A paid one has no button and shows the postal address instead, if there is one.
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {state === 'unpaid' ? (
        <Icon name="bag" size={96} color={theme.primaryColor} />
      ) : (
        <Picture name="success" />
      )}
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <Text style={styles.text}>{text}</Text>
      <GradientBackground style={styles.amount}>
        <Text style={styles.label}>押金金额</Text>
        <Text style={styles.sum}>¥{status.amount}</Text>
      </GradientBackground>
      {state === 'unpaid' && (
        <>
          <Card style={styles.card}>
            <Text style={styles.text}>为保障服务质量，使用服务背包前需缴纳押金。</Text>
            <Text style={styles.text}>即日起三个月内接满10单，押金将全额退还至您的支付账户。</Text>
          </Card>
          <Button
            type="primary"
            label={isBusy ? '支付中...' : '立即支付'}
            disabled={isBusy}
            style={styles.button}
            onPress={() => void begin()}
          />
        </>
      )}
      {state === 'reported' && (
        <Button
          label="刷新"
          loading={loading.isLoading}
          disabled={loading.isLoading}
          style={styles.button}
          onPress={loading.reload}
        />
      )}
      {state === 'paid' && place.length > 0 && (
        <Card style={styles.card}>
          <Text style={styles.heading}>邮寄地址</Text>
          {place.map((line) => (
            <Text key={String(line)} style={styles.text}>
              {String(line)}
            </Text>
          ))}
        </Card>
      )}
      {address.content && (
        <AddressSheet
          schema={schema}
          answers={answers}
          onClose={address.close}
          onConfirm={async (typed) => {
            // The sheet closes only once the payment has resolved. If `pay` rejects, the next line
            // isn't reached, and the sheet stays open with what the user has typed.
            await pay(typed)
            address.close()
          }}
        />
      )}
    </ScrollView>
  )
}

/**
 * `page` centres its children, which would shrink them to their content; `alignSelf: 'stretch'`
 * gives the amount, the cards and the buttons the full width.
 */
const styles = StyleSheet.create({
  page: { alignItems: 'center', gap: 12, padding: 20 },
  title: { ...theme.text.title, color: theme.black, fontWeight: 'bold' },
  text: { ...theme.text.normal, color: theme.slate },
  amount: { alignSelf: 'stretch', gap: 4, padding: 20, borderRadius: 12 },
  label: { ...theme.text.normal, color: theme.white },
  sum: { ...theme.text.huge, color: theme.white, fontWeight: 'bold' },
  card: { alignSelf: 'stretch', gap: 8 },
  heading: { ...theme.text.normal, color: theme.black, fontWeight: 'bold' },
  button: { alignSelf: 'stretch' },
})
