/*
 * Returns a function that buys a course at the price the user has seen. It hands `wxPay` the
 * order's data and a callback that obtains the payment details.
 */
import { agreeToPay } from '@/components/Order/agreeToPay'
import { useWxPay } from '@/hooks/useWxPay'
import type { OpenedCourse } from '@/routes/routes'
import { getCourseOrderInfo, getCourseWxPayInfo } from '@/services/course/purchase'
import { payEnvironment } from '@/services/payment'
import { useDispatch } from '@/store'

/** After a payment in a browser, the course's page opens again with the parameters in `routeBack`. */
export function useBuyCourse({ id, ...routeBack }: OpenedCourse, reload: () => Promise<void>) {
  const dispatch = useDispatch()
  const { wxPay } = useWxPay(reload)

  return (price: number | string) =>
    wxPay({
      type: 'COURSE',
      id,
      price: Number(price),
      routeBack,
      // The steps depend on each other: the order is requested first, `agreeToPay` receives it
      // with the displayed price, and only its `docNo` leads to the payment details. A rejection
      // at any step stops the rest.
      async getPayInfo() {
        const order = { courseFid: id, payWay: 'tenPay', environment: payEnvironment() } as const
        const { docNo } = await agreeToPay(await dispatch(getCourseOrderInfo(order)), price)
        return dispatch(getCourseWxPayInfo(docNo))
      },
    })
}
