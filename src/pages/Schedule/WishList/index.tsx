/*
 * Loads the wishes for the range of days in the route and fills one or all of them into the plan.
 * Both ways go through the same `submit` with a list of ids, so they share one busy state. After a
 * success the list is loaded again, which brings the new statuses to the cards.
 */
import { FlatList, StyleSheet, Text } from 'react-native'
import { isExpiredLogin } from '@/api/failure'
import { Empty } from '@/components/Empty'
import { useDialog } from '@/components/Modal/dialog'
import { Notice } from '@/components/Notice'
import { SubmitBar } from '@/components/SubmitBar'
import { theme } from '@/components/theme'
import { useRecord } from '@/hooks/useRecord'
import { useSubmit } from '@/hooks/useSubmit'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { fillWishList, getDepUsersWashScheduleList } from '@/services/schedule/wishes'
import { useDispatch } from '@/store'
import { asDay, today, withHyphens } from '@/utils/days'
import { WishCard } from './WishCard'

/** The shifts that the department's members wish for. The user can put them into the plan. */
export function WishList({ route }: ScreenProps<ScheduleScreens, 'WishList'>) {
  const dispatch = useDispatch()
  const { showAlert } = useDialog()
  const { start, end } = route.params
  // A missing date falls back to today, so the range has two ends even if the route gives none.
  const range = { startDate: asDay(start) || today(), endDate: asDay(end) || today() }
  const { record, ...loading } = useRecord(
    `${range.startDate} ${range.endDate}`,
    () => dispatch(getDepUsersWashScheduleList(range)),
    '查询失败',
  )
  const wishes = record?.list ?? []
  // Only wishes not yet filled go into the button for all. Before the list is loaded this is
  // empty, which keeps that button disabled.
  const open = wishes.filter(({ status }) => status !== 'Y')

  // The route's dates are sent back in the form they came in; the converted ones only replace a
  // missing date.
  const dates = { startDate: start ?? range.startDate, endDate: end ?? range.endDate }
  // The ids travel as one text: `[3, 5]` becomes "3,5", and a single wish is just "3".
  const { submit, isBusy } = useSubmit(async (ids: number[]) => {
    try {
      await dispatch(fillWishList({ ids: ids.join(), ...dates }))
    } catch (reason) {
      // An expired login is passed on to `useSubmit`. Any other failure is reported here in a
      // dialog, and returning skips the success message and the reload.
      if (isExpiredLogin(reason)) throw reason
      return showAlert({ type: 'fail', title: '填入失败！' })
    }
    showAlert({ type: 'ok', title: '填入成功！' })
    loading.reload()
  }, '填入失败！')

  return (
    <>
      <Text style={styles.range}>
        {withHyphens(range.startDate)} 至 {withHyphens(range.endDate)}
      </Text>
      {record ? (
        <FlatList
          data={wishes}
          keyExtractor={({ id }) => `${id}`}
          renderItem={({ item }) => (
            <WishCard wish={item} isBusy={isBusy} onFill={() => void submit([item.id])} />
          )}
          ListEmptyComponent={<Empty />}
        />
      ) : (
        <Notice {...loading} />
      )}
      <SubmitBar
        label="全部填入"
        submit={() => void submit(open.map(({ id }) => id))}
        isBusy={isBusy}
        isDisabled={!open.length}
      />
    </>
  )
}

const styles = StyleSheet.create({
  range: {
    ...theme.text.normal,
    padding: 12,
    backgroundColor: theme.white,
    color: theme.black,
    textAlign: 'center',
  },
})
