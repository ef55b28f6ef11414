/*
 * Lists the user's orders under three tabs and lets her open or pay one. The tab is also the
 * `orderType` of the request, and `cardProps` maps it to the card's type and to the field with the
 * item's id. Rows stay current in two ways: the `latest` order in the store is merged into its
 * row, and after a failed payment `showResult` asks the server again.
 */
import { useEffect } from 'react'
import { useDialog } from '@/components/Modal/dialog'
import { OrderLongCard } from '@/components/Order/OrderLongCard'
import { PayAction, type PayResult } from '@/components/Order/PayAction'
import { PagedList } from '@/components/PagedList'
import { CoupeTabs } from '@/components/Tabs'
import { toast } from '@/components/Toast/toasts'
import { useNavigation } from '@/hooks/useNavigation'
import { usePagedList } from '@/hooks/usePagedList'
import { useStableCallback } from '@/hooks/useStableCallback'
import { useTab } from '@/hooks/useTab'
import { getOrderDetail, getOrderList, type OrderRecord } from '@/services/order/orders'
import { OrderPayStatus } from '@/services/payment'
import { useDispatch, useSelector } from '@/store'

export function Mine() {
  const dispatch = useDispatch()
  const { navigate } = useNavigation()
  const { showAlert } = useDialog()
  const [tab, setTab] = useTab(TABS, 'meetOrder')
  const { type, itemKey } = cardProps[tab]
  const list = usePagedList(
    { orderType: tab, payStatus: null },
    (query) => dispatch(getOrderList(query)),
    // Courses and memberships can also be paid on other pages, so these lists reload each time they are shown.
    { isVolatile: tab !== 'meetOrder' },
  )

  const latest = useSelector(({ order }) => order.latest)
  // The effect below depends on this callback. If it were a new function on each render, the
  // effect would run after each one, and its `list.change` could cause the next.
  const updateRow = useStableCallback(() => {
    const row = list.rows.find(({ docNo }) => docNo === latest?.docNo)
    // Fields of `latest` win, and those that it lacks keep their values from the list. If the
    // order isn't among the loaded rows, nothing changes.
    if (row) list.change({ ...row, ...latest })
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: a changed order updates its row, also while the order's own page is open.
  useEffect(updateRow, [latest, updateRow])

  // The tab decides first. Under the courses tab, which also holds question banks, the presence of
  // `courseFid` tells the two apart.
  function open({ docNo, courseFid }: OrderRecord) {
    if (tab === 'meetOrder') navigate('Order', { screen: 'Detail', params: { id: docNo } })
    else if (tab === 'activeOrder') navigate('Vip')
    else if (courseFid) navigate('Course', { screen: 'CourseDetail', params: { id: courseFid } })
    // The order is for a bank of questions.
    else navigate('Exam', { screen: 'MineQuestion' })
  }

  function showResult(docNo: string, result?: PayResult) {
    if (!result) return toast.show('您已取消支付')
    // Only the server knows the state of the order now.
    if (result === 'PAY_FAIL') {
      // Only a meeting order is asked for by its number; the other tabs reload their list instead.
      if (tab !== 'meetOrder') return list.refresh()
      // The list asks again until an answer arrives. Otherwise, a paid order could still look unpaid.
      return dispatch(getOrderDetail(docNo)).catch(() => list.refresh())
    }
    // Cancelled and failed payments have returned by now, so a result other than 'PAY_SUCCESS'
    // counts as submitted and waiting for approval.
    const info = result === 'PAY_SUCCESS' ? '支付成功' : '提交成功，等待审核'
    showAlert({ type: 'ok', title: '成功', info })
  }

  return (
    <>
      <CoupeTabs tabs={TABS} currentTab={tab} changeTab={setTab} />
      <PagedList
        list={list}
        renderRow={(order) => (
          <OrderLongCard
            type={type}
            itemId={itemKey && order[itemKey]}
            name={order.meetName || order.orderName}
            docNo={order.docNo}
            orderDate={order.orderDate || order.fillDate}
            price={order.amount}
            status={order.payStatus}
            onPress={() => open(order)}
          >
            {order.payStatus === OrderPayStatus.PAY_WAIT && (
              <PayAction
                id={order.docNo}
                meetId={order.meetId}
                orderType={order.orderList}
                payWay={order.payWay}
                verifyStatus={order.verifyStatus}
                onRefresh={(result) => showResult(order.docNo, result)}
              />
            )}
          </OrderLongCard>
        )}
      />
    </>
  )
}

/**
 * Keyed by the values in `TABS`, so a new tab needs an entry here too. `itemKey` names the order's
 * field that becomes the card's `itemId`: `meetId` for a meeting, `courseFid` for a course.
 * Memberships have none, and their `itemId` stays `undefined`. `as const` keeps the field names as
 * literal types, so that `order[itemKey]` can be checked.
 */
const cardProps = {
  meetOrder: { type: 'MEETING', itemKey: 'meetId' },
  courseOrder: { type: 'COURSE', itemKey: 'courseFid' },
  activeOrder: { type: 'VIP', itemKey: undefined },
} as const

/**
 * The values go into the request as `orderType`, so they aren't free to be renamed like the
 * labels.
 */
const TABS = [
  { label: '会议', value: 'meetOrder' },
  { label: '课程&题库', value: 'courseOrder' },
  { label: '会员', value: 'activeOrder' },
] as const
