/*
 * Lets the user choose a time range, an order and a hall for the photos. The form is the shared
 * state: the fields write to it, and `Halls` reads the range from it to load the halls on offer. A
 * submission returns the values to the `Photo` screen as its `filter`.
 */
import { useEffect } from 'react'
import { useField } from 'react-final-form'
import { FilterSheet } from '@/components/Form/FilterSheet'
import { FormField } from '@/components/Form/FormField'
import { RadioTags } from '@/components/Form/RadioTags'
import { useRecord } from '@/hooks/useRecord'
import type { MeetScreens, ScreenProps } from '@/routes/routes'
import { getTagsByDetailInfoId } from '@/services/meet/photos'
import type { PhotoFilter as Filter } from '@/services/meet/types'
import { useDispatch } from '@/store'

const ALL = '全部'

export function PhotoFilter({ route, navigation }: ScreenProps<MeetScreens, 'PhotoFilter'>) {
  const { id, filter, initFilter, timeRange } = route.params
  return (
    <FilterSheet<Filter>
      initialValues={filter}
      all={initFilter}
      onSubmit={(chosen) => navigation.popTo('Photo', { id, filter: chosen })}
    >
      <FormField
        name="detailInfoId"
        component={RadioTags}
        {...bold('直播时间')}
        options={timeRange}
        optionStyle={{ width: '100%' }}
      />
      <FormField name="orderBy" component={RadioTags} {...bold('排序')} options={orders} />
      <Halls />
    </FilterSheet>
  )
}

/** Each time range has its own halls. */
function Halls() {
  const dispatch = useDispatch()
  const { input, meta } = useField('detailInfoId', VALUE)
  const range = input.value
  const { input: hall } = useField('imageTag', VALUE)
  const { record: halls, isLoading } = useRecord(
    range,
    () => dispatch(getTagsByDetailInfoId(range)),
    '会场加载失败',
  )
  // Without an answer, only a hall of another range is known to be missing.
  const isOffered = halls ? halls.includes(hall.value) : meta.pristine
  // If the new range offers only hall B while hall A is chosen, this becomes true once loading is
  // over. During loading it stays false, so a hall isn't dropped before the answer is known.
  const isMissing = !isLoading && hall.value !== ALL && !isOffered
  const { onChange } = hall
  // Changing the field belongs in an effect, not in the render. It can't loop, because a hall
  // equal to `ALL` is never missing.
  useEffect(() => {
    if (isMissing) onChange(ALL)
  }, [isMissing, onChange])

  // Returning after the hooks keeps the reset working for a range without halls, where no field is
  // drawn.
  if (!halls?.length) return null
  const options = [ALL, ...halls].map((name) => ({ label: name, value: name }))
  return <FormField name="imageTag" component={RadioTags} {...bold('会场')} options={options} />
}

/**
 * Limits the renders of `Halls` from these fields to changes of the value or of `pristine`.
 */
const VALUE = { subscription: { value: true, pristine: true } }
const bold = (label: string) => ({ label, labelConfig: { labelBold: true } })

const orders = [
  { label: '升序', value: '1' },
  { label: '降序', value: '2' },
]
