/*
 * Fetches an order and one form definition side by side and offers them as a single record, keyed
 * by both ids so that two forms of one order stay apart.
 */
import { usePageLogin } from '@/hooks/usePageLogin'
import { useRecord } from '@/hooks/useRecord'
import type { PlusScreens } from '@/routes/routes'
import { getDynamicFormById } from '@/services/common'
import { readForm } from '@/services/formRecord'
import { getOrderDetail } from '@/services/plus/orders'
import { useDispatch } from '@/store'

/** Loads one of the forms of an order, and the order, which contains the answers. */
export function useOrderForm({ id, formId }: PlusScreens['AssessmentForm']) {
  const dispatch = useDispatch()
  const withLogin = usePageLogin()
  return useRecord(
    `${id}/${formId}`,
    async () => {
      // If either request fails, the whole load fails, so a form is never returned without its
      // order.
      const [order, form] = await Promise.all([
        dispatch(getOrderDetail(id)),
        dispatch(getDynamicFormById(formId, withLogin)),
      ])
      return { order, schema: readForm(form) }
    },
    '获取表单失败',
  )
}
