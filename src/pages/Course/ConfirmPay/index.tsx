/*
 * Lets the user check the price of a course and pay for it by WeChat. The course is loaded first;
 * a missing, free or already paid one leads to a notice or message instead of the payment form.
 * Paying goes through `useBuyCourse`, which gets the displayed price and this page's `reload`,
 * while `useSubmit` supplies the busy state that locks the button.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { BottomBar } from '@/components/BottomBar'
import { Button } from '@/components/Button'
import { Card } from '@/components/Card'
import { InfoRow } from '@/components/InfoRow'
import { Message, Notice } from '@/components/Notice'
import { PAY_TYPES, PayList } from '@/components/Order/PayList'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import type { CourseScreens, ScreenProps } from '@/routes/routes'
import { getMainCourseLiveDetail } from '@/services/course/lessons'
import { useDispatch } from '@/store'
import { Head } from './Head'
import { useBuyCourse } from './useBuyCourse'

export function ConfirmPay({ route, navigation }: ScreenProps<CourseScreens, 'ConfirmPay'>) {
  const { id, meetId } = route.params
  const dispatch = useDispatch()
  const { record: course, ...loading } = useRecord(
    id,
    () => dispatch(getMainCourseLiveDetail(id, meetId)),
    '课程加载失败',
  )
  // The hooks stand above the early returns because React needs them to run in the same order on
  // every render.
  const buy = useBuyCourse(route.params, loading.reload)
  const { submit, isBusy } = useSubmit(buy, '支付失败')

  if (!course) return <Notice {...loading} gone="课程不存在" />
  // The form appears only for a course that is explicitly not free ('N') and not yet paid. A
  // course without `isFree` therefore counts as owned too.
  if (course.isFree !== 'N' || course.isPayed === 'Y') {
    // `popTo` returns to a course page that is already in the stack, so the user doesn't get a
    // second copy of it above this page.
    const learn = () => navigation.popTo('CourseDetail', route.params)
    return <Message text="您已拥有该课程" button={{ label: '去学习', onPress: learn }} />
  }
  // The price is compared with undefined and not tested for truth, so a price of 0 can still be
  // submitted. Without a price, the total disappears and the button is disabled. The discount may
  // be a string: '0.00' and a missing value both fail the `> 0` test and hide the row.
  const { afterDiscountPrice: price, discountNum } = course
  // WeChat is the only way to pay and is already selected, so `onSelect` has nothing to do.
  return (
    <>
      <ScrollView contentContainerStyle={styles.page}>
        <Head course={course} />
        <Card style={styles.card}>
          <Text role="heading" style={styles.title}>
            费用明细
          </Text>
          <InfoRow label="课程费用" value={price === undefined ? undefined : `￥${price}`} />
          <InfoRow label="有效时间" value="1 年" />
          {Number(discountNum) > 0 && (
            <InfoRow label="限时折扣" value={`￥${discountNum}`} style={styles.red} />
          )}
        </Card>
        <Card>
          <Text role="heading" style={styles.title}>
            支付方式
          </Text>
          <PayList list={[PAY_TYPES.WECHAT]} payType={PAY_TYPES.WECHAT} onSelect={() => {}} />
        </Card>
        <Text style={styles.note}>*本课程一经购买，不可退款</Text>
      </ScrollView>
      <BottomBar>
        <View style={styles.sum}>
          {price !== undefined && (
            <>
              <Text style={styles.label}>合计：</Text>
              <Text style={styles.price}>￥{price}</Text>
            </>
          )}
        </View>
        <Button
          type="primary"
          label={price === undefined ? '暂不可购买' : '立即支付'}
          loading={isBusy}
          disabled={isBusy || price === undefined}
          style={styles.button}
          onPress={() => price !== undefined && submit(price)}
        />
      </BottomBar>
    </>
  )
}

const styles = StyleSheet.create({
  page: { gap: 12, padding: 20 },
  card: { gap: 8 },
  title: { ...theme.text.large, color: theme.black, fontWeight: 'bold' },
  red: { color: theme.red },
  note: { ...theme.text.small, color: theme.slate },
  sum: { flex: 1, flexDirection: 'row', alignItems: 'baseline' },
  label: { ...theme.text.normal, color: theme.black },
  price: { ...theme.text.title, color: theme.red, fontWeight: 'bold' },
  button: { minWidth: 150 },
})
