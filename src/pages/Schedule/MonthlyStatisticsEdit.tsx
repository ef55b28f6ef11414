/*
 * Edits one monthly hours record as a form of texts and sends the result to the server. The record
 * arrives in the route parameters, is turned into strings once, and seeds a draft form. On submit,
 * `check` compares the entered texts with those initial strings, then `save` converts the figures
 * back to numbers, dispatches them, notifies the opener and leaves the screen.
 */
import { useState } from 'react'
import { Empty } from '@/components/Empty'
import { Form } from '@/components/Form/Form'
import { FormField } from '@/components/Form/FormField'
import { Input } from '@/components/Form/Input'
import { FormPage } from '@/components/Form/schema/FormPage'
import { TextArea } from '@/components/Form/TextArea'
import { useDraftForm } from '@/components/Form/useDraftForm'
import { SubmitBar } from '@/components/SubmitBar'
import { toast } from '@/components/Toast/toasts'
import type { ScheduleScreens, ScreenProps } from '@/routes/routes'
import { type MonthlyHoursRecord, updateMonthlyHoursReport } from '@/services/schedule/statistics'
import { useDispatch } from '@/store'
import { validators } from '@/utils/validators'

/**
 * The keys are field names of the record and the values are their labels. Adding an entry here
 * adds it to the inputs, the check, the initial texts and the request.
 */
const FIGURES = {
  normalHours: '小时数(不含加班、拖班、周末连上)',
  overtimeDays: '加班天数',
  delayedHours: '拖班小时数',
  consecutiveWeekendCount: '周末连上个数',
  requiredHours: '该月应上小时数',
}
/**
 * `Object.keys` is typed as `string[]`, so the cast restores the exact keys. The order of
 * `FIGURES` is the order of the inputs.
 */
const FIELDS = Object.keys(FIGURES) as (keyof typeof FIGURES)[]

type Values = { [field in keyof typeof FIGURES | 'vacationRemark' | 'remark']?: string }

/** Corrects what the server has computed for one nurse. */
export function MonthlyStatisticsEdit({
  route,
  navigation,
}: ScreenProps<ScheduleScreens, 'MonthlyStatisticsEdit'>) {
  // After a reload these parameters are missing: the page's address can't hold them.
  const { item, onSuccess } = route.params as Partial<typeof route.params>
  const dispatch = useDispatch()
  // The initializer runs only on the first render, so `stored` stays the fixed baseline that
  // `check` compares with, whatever is typed later.
  const [stored] = useState<Values>(() => textsOf(item))
  // The record's id is part of the draft's name, which keeps the drafts of different records
  // apart.
  const form = useDraftForm(stored, `monthly_${item?.id}`, { changesRecord: true })

  function check(values: Values) {
    // A filled figure must be a number. An empty one is accepted only if it was empty at the
    // start: `save` leaves empty figures out of the request, so clearing a stored "8" would send
    // no change for it.
    const wrong = FIELDS.filter((field) =>
      values[field] ? !validators.number(values[field]) : !!stored[field],
    )
    return Object.fromEntries(wrong.map((field) => [field, '请输入数字']))
  }

  async function save({ vacationRemark, remark, ...figures }: Values) {
    if (!item) return
    // The values are still texts here, so "0" is truthy and is sent as 0, while an empty text is
    // dropped. For example, normalHours "160" with overtimeDays "" gives { normalHours: 160 }.
    const typed = FIELDS.filter((field) => figures[field])
    const numbers = Object.fromEntries(typed.map((field) => [field, Number(figures[field])]))
    await dispatch(updateMonthlyHoursReport({ id: item.id, ...numbers, vacationRemark, remark }))
    toast.show('更新成功')
    // This runs only after the update has succeeded. If the dispatch rejects, the toast, the
    // callback and the step back are all skipped and the entered values stay on the screen.
    onSuccess?.()
    navigation.goBack()
  }

  // These early returns come after the hooks, because React needs the same hooks in the same order
  // on every render. That is why the hooks above must cope with a missing `item`.
  if (!item?.id) return <Empty text="记录ID不存在" />
  if (!form) return null
  return (
    <Form<Values> form={form} check={check} onSubmit={save} failureText="更新失败">
      {({ submit, isBusy }) => (
        <>
          <FormPage paddingBottom={40}>
            {FIELDS.map((field) => (
              <FormField
                key={field}
                name={field}
                component={Input}
                keyboardType="numeric"
                label={FIGURES[field]}
                placeholder="请输入"
              />
            ))}
            <FormField
              name="vacationRemark"
              component={TextArea}
              label="请假类型和天数"
              placeholder="请输入，如：年假2天，病假1天"
              maxlength={200}
            />
            <FormField
              name="remark"
              component={TextArea}
              label="备注"
              placeholder="请输入备注"
              maxlength={500}
            />
          </FormPage>
          <SubmitBar label="保存" submit={submit} isBusy={isBusy} />
        </>
      )}
    </Form>
  )
}

/**
 * `??` keeps a stored 0 as "0" and turns only null or undefined into an empty text. Without an
 * item, the default gives empty texts throughout.
 */
const textsOf = ({
  vacationRemark = '',
  remark = '',
  ...item
}: Partial<MonthlyHoursRecord> = {}) => ({
  ...Object.fromEntries(FIELDS.map((field) => [field, String(item[field] ?? '')])),
  vacationRemark,
  remark,
})
