/*
 * Shows what the nurse has earned, with a button to withdraw it and links to the bank card and the
 * bills. The income comes in parts from useEarned, and both the total and whether it's complete
 * are derived from them at each render. An incomplete total is shown as "--" so that it isn't
 * taken for the real sum, and a notice below the card offers to load the rest once loading has
 * ended.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/components/Button'
import { GradientBackground } from '@/components/GradientBackground'
import { HomeSectionTitle } from '@/components/HomeSectionTitle'
import { Photo } from '@/components/Photo'
import { TextButton } from '@/components/TextButton'
import { toast } from '@/components/Toast/toasts'
import { theme } from '@/components/theme'
import { useNavigation } from '@/hooks/useNavigation'
import { useSelector } from '@/store'
import { EarnedNotice } from '../EarnedNotice'
import { isComplete, totalOf, useEarned } from '../earnings'

/** The amount that the nurse can withdraw, and links to the pages about it. */
export function AccountCard() {
  const { navigate } = useNavigation()
  const { headimgurl } = useSelector(({ plus }) => plus.info)
  // Spread as a whole into EarnedNotice below, which needs the parts, the loading flag and the
  // reload function together.
  const income = useEarned()
  const total = totalOf(income.earned)
  // Tells a real total of zero from one whose parts haven't arrived, for the displayed sum as well
  // as for the toast.
  const isKnown = isComplete(income.earned)

  // The amount is tested first, so a total above zero opens the withdrawal page even if it's
  // incomplete. Otherwise the toast depends on isKnown: a complete total of 0 means that there's
  // nothing to withdraw, and an incomplete one asks the nurse to try again.
  function withdraw() {
    if (Number(total) > 0) navigate('Plus', { screen: 'Withdrawal' })
    else toast.show(isKnown ? '暂无可提现金额' : '收益未加载，请重试')
  }

  return (
    <>
      <GradientBackground style={styles.card}>
        <View style={styles.line}>
          <Photo src={headimgurl} icon="user" style={styles.photo} />
          <View style={styles.sum}>
            <Text style={styles.total}>{isKnown ? total : '--'}</Text>
            <Text style={styles.text}>我的收益 (元)</Text>
          </View>
          <Button size="mini" label="提现" style={styles.button} onPress={withdraw} />
        </View>
        <View style={[styles.line, styles.links]}>
          <TextButton
            text="银行卡"
            style={styles.text}
            onPress={() => navigate('Plus', { screen: 'AddAccount' })}
          />
          <TextButton
            text="账单明细"
            style={styles.text}
            onPress={() => navigate('Plus', { screen: 'BillDetail' })}
          />
        </View>
      </GradientBackground>
      <View style={styles.notice}>{!income.isLoading && <EarnedNotice {...income} />}</View>
      <HomeSectionTitle label="今日账单" style={styles.title} />
    </>
  )
}

/**
 * The sum takes the space between photo and button. Its minWidth of 0 lets it shrink below the
 * width of its text, so a long amount doesn't push the button out of the card.
 */
const styles = StyleSheet.create({
  card: { gap: 16, margin: 20, marginBottom: 0, padding: 16, borderRadius: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  photo: { width: 48, height: 48, borderRadius: 24 },
  sum: { flex: 1, minWidth: 0 },
  total: { ...theme.text.huge, color: theme.white, fontWeight: 'bold' },
  text: { ...theme.text.normal, color: theme.white },
  button: { minWidth: 72, borderWidth: 0 },
  links: {
    justifyContent: 'space-around',
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: theme.white,
  },
  // Keeps its height, so that the list below doesn't move when the income arrives late.
  notice: { minHeight: 44 },
  title: { marginHorizontal: 20 },
})
