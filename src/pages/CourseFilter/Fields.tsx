import { useField } from 'react-final-form'
import { FormField } from '@/components/Form/FormField'
import { RadioTags } from '@/components/Form/RadioTags'
import { useRecord } from '@/hooks/useRecord'
import { queryCourseTypes } from '@/services/course/lists'
import { useDispatch, useSelector } from '@/store'

const OWN_HOSPITAL = 1

export function Fields() {
  const dispatch = useDispatch()
  const isSignedIn = useSelector(({ auth }) => !!auth.token)
  const allTypes = useSelector(({ course }) => course.courseTypes)
  const source = useField('dataType', { subscription: { value: true } }).input.value
  // The catalogue has usually loaded the types already, but not after a reload of this page.
  useRecord('types', () => dispatch(queryCourseTypes()))

  const types =
    source === OWN_HOSPITAL ? allTypes.filter(({ subType }) => subType === 'INNER') : allTypes

  return (
    <>
      {isSignedIn && (
        <FormField name="dataType" component={RadioTags} {...bold('课程来源')} options={sources} />
      )}
      <FormField name="isFree" component={RadioTags} {...bold('课程收费')} options={charges} />
      <FormField name="orderBy" component={RadioTags} {...bold('课程排序')} options={orders} />
      {types.length > 0 && (
        <FormField name="courseType" component={RadioTags} {...bold('课程类型')} options={types} />
      )}
    </>
  )
}

const bold = (label: string) => ({ label, labelConfig: { labelBold: true } })

const sources = [
  { label: '全部', value: 3 },
  { label: '推荐', value: 2 },
  { label: '院内', value: OWN_HOSPITAL },
]
const charges = [
  { label: '全部', value: 3 },
  { label: '收费课程', value: 2 },
  { label: '免费课程', value: 1 },
]
const orders = [
  { label: '无排序', value: '' },
  { label: '最新上架', value: 'onlineTime' },
  { label: '最近下架', value: 'outTime' },
  { label: '学习人数多', value: 'subscribeCount' },
]
